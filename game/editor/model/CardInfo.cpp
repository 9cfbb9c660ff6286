// These are the lists that designers choose from. They know the order by heart, so it shouldn't change.
#include "game/editor/model/CardInfo.h"

#include <fmt/format.h>

namespace {

using enum EItemType;

constexpr EColorType anyColor = EColorType::autoMax;
constexpr EColorType colors[] = {EColorType::yellow, EColorType::red,    EColorType::blue,
                                 EColorType::green,  EColorType::purple, EColorType::orange};

class Cards {
public:
    CardInfo& Add(EItemType kind, EColorType color, int level, std::string label = "", int size = 1) {
        CardInfo& card = all.emplace_back();
        card.mId = int(all.size()) - 1;
        card.mPiece.mItemType = int(kind);
        card.mPiece.mColor = std::uint8_t(color);
        card.mPiece.mLevel = std::uint8_t(level);
        card.mPiece.mSize = std::uint8_t(size);
        card.mLabel = std::move(label);
        return card;
    }
    CardInfo& Add(EItemType kind, int level, std::string label = "", int size = 1) {
        return Add(kind, EColorType::none, level, std::move(label), size);
    }
    void AddColors(EItemType kind, int level, int size = 1, const char* label = "") {
        constexpr const char* names[] = {"黄", "红", "蓝", "绿", "紫", "橙"};
        for (int i = 0; i < 6; ++i) Add(kind, colors[i], level, *label ? std::string(label) + names[i] : "", size);
    }

    std::vector<CardInfo> all;
};

void AddBoosters(Cards& cards) {
    for (int type = 0; type < 3; ++type)
        cards.Add(rocket, 1, type == 2 ? "随机" : "").mPiece.mRocketType = std::uint8_t(type);
    cards.Add(bomb, 1);
    cards.AddColors(colorBall, 1);
    cards.Add(colorBall, anyColor, 1);
    cards.Add(propBox, 3, "道具箱");
}

void AddBoxes(Cards& cards) {
    for (int level = 1; level <= 3; ++level) cards.Add(box, level, "普通");
    for (const EColorType color : colors)
        for (int level = 1; level <= 3; ++level) cards.Add(box, color, level);
    for (int level = 1; level <= 3; ++level) cards.Add(box, anyColor, level, fmt::format("彩{}", level));
}

void AddSmallPieces(Cards& cards) {
    cards.Add(bear, 0, "大熊", 2);
    cards.Add(bear, 0, "小熊1");
    cards.Add(chains, 1, "锁链1");
    cards.Add(chains, 2, "锁链2");
    cards.Add(cage, 1);
    cards.Add(cage, 2);
    cards.Add(grass, 1, "草");
    cards.Add(grass_generator, 1, "草坪");
    cards.Add(chainNet, 1, "铁链网");
    cards.Add(bubble, 0);
    cards.Add(bubbleContainer, 1, "气泡容器");
    cards.Add(metalBox, 1, "金属箱");
    cards.Add(lockObj, 2, "心形蛋糕");
    cards.Add(nanGua, 3, "薯片袋");
    cards.Add(jelly, 4, "果冻");
    cards.Add(smallTower, 4, "塔");
    cards.Add(paintedEggshell, 2, "彩蛋");
    cards.Add(smallPig, 1);
    cards.Add(smallPig, 2);
    cards.Add(horse, 1);
    cards.Add(candy, 2);
    cards.Add(moneyBag, 2, "钱袋");
    cards.Add(cakeBox, 4, "蛋糕盒");
    cards.Add(duck_cage, 2, "鸭子笼");
    cards.Add(coconut, 2, "椰子");
    cards.Add(ufo, 2);
    cards.Add(movingPig, 1, "移动小猪");
    cards.Add(helicopter, 1);
    cards.AddColors(magicPotion, 1);
    cards.Add(virus, 1);
    for (int dir = 0; dir <= 4; ++dir) cards.Add(compass, 1, dir == 0 ? "随机" : "").mPiece.mDir = std::uint8_t(dir);
    cards.Add(windmill, 4).mPiece.mDir = std::uint8_t(EDir::up);
    cards.Add(EItemType::clock, 2, "地鼠");
    for (const EOpenStatus status : {EOpenStatus::open, EOpenStatus::close})
        cards.Add(penguin, 1, "宝石锁").mPiece.mOpenStatus = std::uint8_t(status);
}

void AddLargePieces(Cards& cards) {
    cards.Add(can_group, 9, "", 2);
    for (const EDir dir : {EDir::up, EDir::down, EDir::left, EDir::right})
        for (const EColorType color : colors) cards.Add(big_rocket, color, 10).mPiece.mDir = std::uint8_t(dir);
    cards.Add(snowman, 3, "木马", 2);
    cards.Add(gold_box, 7, "黄金箱", 2);
    cards.Add(bubbleBox_2_2, 5, "气泡箱子", 2);
    cards.AddColors(colorChange_3_3, 8, 3, "圣诞树");
    cards.Add(nuclear_device, 8, "核弹", 3);
    cards.Add(soda, 4, "蜜罐", 2);
    cards.Add(flower, 1, "花瓣");
    cards.Add(huoJian, 4, "", 2);
    cards.Add(dieHanTa, 4, "", 2);
    cards.Add(paint_box, 5, "", 2);
}

void AddMachines(Cards& cards) {
    cards.Add(pencil_box, 1, "铅笔盒");
    cards.Add(breadMachine, 1, "面包机");
    cards.Add(bread, 1, "面包");
    cards.Add(oven, 1, "烤箱");
    cards.Add(bird, 3, "小鸟");
    for (const EItemType kind : {bubbleCannon_left, bubbleCannon_right, balloonLauncher_left, balloonLauncher_right})
        cards.Add(kind, 1);
    cards.Add(rocketBox, 2, "火箭箱");
    cards.AddColors(timeBomb, 1);
    cards.Add(timeBomb, anyColor, 1, "随机色");
    cards.Add(shelf, 2, "灯轨");
    cards.Add(cementWall, 5, "水泥墙");
    cards.Add(gold_element, 1, "金币");
    cards.Add(ice_breaker_up, 1, "编辑冰块").mIsEditCard = true;
    for (const EItemType kind : {ice_breaker_up, ice_breaker_down, ice_breaker_left, ice_breaker_right})
        cards.Add(kind, 0);
}

std::vector<CardInfo> MakeCards() {
    Cards cards;
    cards.Add(EItemType::none, 0, "棋盘").mIsCellCard = true;
    cards.Add(EItemType::none, 0, "删除");
    cards.Add(cube, anyColor, 1);
    cards.AddColors(cube, 1);
    AddBoosters(cards);
    cards.Add(balloon, 1, "普通");
    cards.AddColors(balloon, 1);
    cards.Add(balloon, anyColor, 1, "随机色");
    cards.Add(ball, 1, "排球");
    cards.Add(ball_basket, 1, "排球筐");
    AddBoxes(cards);
    AddSmallPieces(cards);
    AddLargePieces(cards);
    AddMachines(cards);
    for (int gate = 1; gate <= 18; ++gate)
        cards.Add(EItemType::none, 1, fmt::format("{} {}", gate % 2 ? "in" : "out", (gate + 1) / 2))
            .mPiece.mTeleportId = std::uint8_t(gate);
    return std::move(cards.all);
}

std::vector<EditorTargetInfo> MakeTargets() {
    std::vector<EditorTargetInfo> targets{{}};
    for (const EColorType color : colors) targets.push_back({cube, color});
    const auto add = [&](std::initializer_list<EItemType> kinds, EColorType color = EColorType::none) {
        for (const EItemType kind : kinds) targets.push_back({kind, color});
    };
    add({balloon});
    add({balloon}, anyColor);
    add({ball, box});
    add({box}, anyColor);
    add({bear, chains, cage, grass, grass_generator, chainNet, bubble, metalBox, lockObj, nanGua, jelly, smallTower});
    add({paintedEggshell}, anyColor);
    add({smallPig, horse, candy, moneyBag, cakeBox, duck_cage, coconut, ufo, movingPig, helicopter});
    add({magicPotion}, anyColor);
    add({virus, compass, windmill, EItemType::clock, penguin, bowling});
    add({bowling}, anyColor);
    add({gold_box, can_group, snowman, bubbleBox_2_2});
    add({colorChange_3_3}, anyColor);
    add({soda, flower});
    add({huoJian, dieHanTa, paint_box}, anyColor);
    add({pencil, bread, cake, bird});
    add({timeBomb}, anyColor);
    add({shelf, cementWall, gold_element, ice_breaker_up, nuclear_device});
    return targets;
}

} // namespace

const std::vector<CardInfo>& GetCards() {
    static const std::vector<CardInfo> cards = MakeCards();
    return cards;
}

const std::vector<EditorTargetInfo>& GetTargetCatalogue() {
    static const std::vector<EditorTargetInfo> targets = MakeTargets();
    return targets;
}

std::vector<DropInfo> GetDefaultDrops() {
    std::vector<DropInfo> drops;
    const auto add = [&](EItemType kind, EColorType color, int level, int weight = 0) {
        drops.push_back({kind, color, level, weight});
    };
    for (const EColorType color : colors) add(cube, color, 1, color <= EColorType::green ? 100 : 0);
    add(rocket, EColorType::none, 1);
    add(bomb, EColorType::none, 1);
    for (const EColorType color : colors) add(colorBall, color, 1);
    add(balloon, EColorType::none, 1);
    for (const EColorType color : colors) add(balloon, color, 1);
    add(bear, EColorType::none, 1);
    for (int level = 1; level <= 3; ++level) add(nanGua, EColorType::none, level);
    add(paintedEggshell, EColorType::none, 2);
    add(smallPig, EColorType::none, 1);
    add(smallPig, EColorType::none, 2);
    add(horse, EColorType::none, 1);
    add(candy, EColorType::none, 2);
    add(ufo, EColorType::none, 2);
    add(magicPotion, anyColor, 1);
    add(compass, EColorType::none, 1);
    add(penguin, EColorType::none, 1);
    add(rocketBox, EColorType::none, 2);
    add(gold_element, EColorType::none, 1);
    return drops;
}
