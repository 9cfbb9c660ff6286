// Most pieces are a single picture, whose name follows from their record.
#include "game/board/elements/ElementTemplates.h"

#include "engine/picture/Pictures.h"
#include "game/board/records/ItemKinds.h"
#include "game/board/records/ItemTraits.h"

#include <map>

namespace { // in here, `clock` is a piece and not the system's function

using enum EItemType;

// Kinds whose look doesn't depend on anything but the kind.
const std::map<EItemType, ElementTemplate> templates = {
    {cube, {"CubeElement", "cube*"}},
    {balloon, {"BalloonElement", "balloon*"}},
    {pencil_box, {"PencilBoxElement", "pencil_box"}},
    {cage, {"CageElement", "cage_#"}},
    {metalBox, {"MetalBoxElement", "metal_box_1"}},
    {nanGua, {"NanGuaElement", "nan_gua_#"}},
    {paintedEggshell, {"PaintedEggshellElement", "painted_eggshell*"}},
    {smallPig, {"SmallPigElement", "small_pig_#"}},
    {horse, {"HorseElement", "horse"}},
    {candy, {"CandyElement", "candy_#"}},
    {moneyBag, {"MoneyBagElement", "money_bag_#"}},
    {smallChicken, {"SmallChickenElement", "small_chicken_#"}},
    {ufo, {"UfoElement", "ufo_#"}},
    {movingPig, {"MovingPigElement", "moving_pig"}},
    {helicopter, {"HelicopterElement", "helicopter"}},
    {magicPotion, {"MagicPotionElement", "magic_potion*"}},
    {virus, {"VirusElement", "virus"}},
    {compass, {"CompassElement", "compass"}},
    {windmill, {"WindmillElement", "windmill"}},
    {clock, {"ClockElement", "clock_#"}},
    {penguin, {"PenguinElement", "penguin_@"}},
    {bowling, {"BowlingElement", "bowling"}},
    {snowman, {"SnowmanElement", "snowman_#"}},
    {huoJian, {"HuoJianElement", "huo_jian"}},
    {dieHanTa, {"DieHanTaElement", "die_han_ta_#"}},
    {timeBomb, {"TimeBombElement", "time_bomb*"}},
    {duck_cage, {"DuckCageElement", "duck_cage_#"}},
    {paint_box, {"PaintBoxElement", "paint_box"}},
    {big_rocket, {"BigRocketElement", "big_rocket*"}},
    {breadMachine, {"BreadMachineElement", "bread_machine", "MachineElement"}},
    {bread, {"BreadElement", "bread"}},
    {oven, {"OvenElement", "oven", "MachineElement"}},
    {bird, {"BirdElement", "bird_#"}},
    {lockObj, {"LockObjElement", "lock_obj_#"}},
    {coconut, {"CoconutElement", "coconut_#"}},
    {bubbleContainer, {"BubbleContainerElement", "bubble_container"}},
    {jelly, {"JellyElement", "jelly_#"}},
    {propBox, {"PropBoxElement", "prop_box_#"}},
    {shelf, {"ShelfElement", "shelf", "WallElement"}},
    {birdHouse, {"BirdHouseElement", "bird_house"}},
    {cakeBox, {"CakeBoxElement", "cake_box_#"}},
    {can_group, {"CanGroupElement", "can_group"}},
    {mouse, {"MouseElement", "mouse_@"}},
    {soda, {"SodaElement", "soda_#"}},
    {flower, {"FlowerElement", "flower"}},
    {smallTower, {"SmallTowerElement", "small_tower_#"}},
    {tortoise, {"TortoiseElement", "tortoise"}},
    {rocketBox, {"RocketBoxElement", "rocket_box_#"}},
    {bubbleBox_2_2, {"BubbleBox_2_2_Element", "bubble_box_2_2"}},
    {colorChange_3_3, {"ColorChange_3_3_Element", "color_change_3_3"}},
    {grass_generator, {"GrassGeneratorElement", "grass_generator"}},
    {gold_box, {"GoldBoxElement", "gold_box"}},
    {nuclear_device, {"NuclearDeviceElement", "nuclear_device"}},
    {bomb, {"BombElement", "bomb", "BoosterElement"}},
    {box, {"WoodBoxElement", "box*_#"}},
    {cementWall, {"CementWall", "cement_wall_#", "WallElement"}},
    {ball, {"BallElement", "ball"}},
    {ball_basket, {"BallBasketElement", "ball_basket"}},
    {gold_element, {"GoldElement", "gold_element"}},
    {bubbleCannon_left, {"BubbleCannon_L_Element", "bubble_cannon_left", "BubbleCannon_LR_Element"}},
    {bubbleCannon_right, {"BubbleCannon_R_Element", "bubble_cannon_right", "BubbleCannon_LR_Element"}},
    {balloonLauncher_left, {"BalloonLauncherElement_Left", "balloon_launcher_left", "BalloonLauncherElement"}},
    {balloonLauncher_right, {"BalloonLauncherElement_Right", "balloon_launcher_right", "BalloonLauncherElement"}},
    {ice_breaker_up, {"IceBreakerElement", "ice_breaker_up"}},
    {ice_breaker_down, {"IceBreakerElement", "ice_breaker_down"}},
    {ice_breaker_left, {"IceBreakerElement", "ice_breaker_left"}},
    {ice_breaker_right, {"IceBreakerElement", "ice_breaker_right"}},
};

// Goals that show what is gathered from a piece, or stand for no piece. The others look like the piece itself.
const std::map<EItemType, std::string_view> goals = {
    {none, "badge_cross"},
    {pencil, "pencil"},
    {box, "box*_1"},
    {bubble, "bubble_goal"},
    {compass, "compass_goal"},
    {windmill, "windmill_goal"},
    {penguin, "penguin_open"},
    {bowling, "bowling_pin*"},
    {huoJian, "lollipop*"},
    {dieHanTa, "toy_ring*"},
    {duck_cage, "duck"},
    {paint_box, "paint*"},
    {cake, "cake"},
    {chains, "chains_#"},
    {shelf, "shelf_goal"},
    {flyBird, "fly_bird"},
    {can_group, "can"},
    {grass, "grass"},
    {chainNet, "chain_net"},
    {bubbleBox_2_2, "hippo"},
    {ice_breaker_up, "ice_breaker_goal"},
    {ice_breaker_down, "ice_breaker_goal"},
    {ice_breaker_left, "ice_breaker_goal"},
    {ice_breaker_right, "ice_breaker_goal"},
    {gold_box, "gold_bar"},
};

const ElementTemplate colorBalls[] = {
    {"ColorBallElement_Yellow", "color_ball*", "BoosterElement"},
    {"ColorBallElement_Red", "color_ball*", "BoosterElement"},
    {"ColorBallElement_Blue", "color_ball*", "BoosterElement"},
    {"ColorBallElement_Green", "color_ball*", "BoosterElement"},
    {"ColorBallElement_Purple", "color_ball*", "BoosterElement"},
    {"ColorBallElement_Orange", "color_ball*", "BoosterElement"},
};

} // namespace

const ElementTemplate& GetElementTemplate(const ItemData& item) {
    static const ElementTemplate bigBear{"BigBearElement", "bear_big", "BearElement"};
    static const ElementTemplate smallBear{"SmallBearElement", "bear_small", "BearElement"};
    static const ElementTemplate horizontal{"RocketElementH", "rocket_horizontal", "BoosterElement"};
    static const ElementTemplate vertical{"RocketElementV", "rocket_vertical", "BoosterElement"};
    static const ElementTemplate unknown{"ItemElement", ""};
    if (item.mItemType == bear) return item.mSize == 2 ? bigBear : smallBear;
    if (item.mItemType == rocket) return item.mRocketType == ERocketType::vertical ? vertical : horizontal;
    if (item.mItemType == colorBall) {
        const auto color = unsigned(item.mColor) - unsigned(EColorType::yellow);
        return colorBalls[color < 6 ? color : 0];
    }
    const auto found = templates.find(item.mItemType);
    return found == templates.end() ? unknown : found->second;
}

std::string FillPicture(std::string_view pattern, const ItemData& item) {
    std::string picture;
    for (const char sign : pattern) {
        if (sign == '#') picture += std::to_string(item.mLevel);
        else if (sign == '@') picture += item.mOpenStatus == EOpenStatus::open ? "open" : "close";
        else if (sign != '*') picture += sign;
        else if (item.mColor == EColorType::autoMax) picture += "_any";
        else if (item.mColor != EColorType::none) picture += "_" + std::string(GetName(item.mColor));
    }
    return picture;
}

// A cube shows which booster its group would leave.
std::string GetPicture(const ItemData& item) {
    const std::string picture = FillPicture(GetElementTemplate(item).picture, item);
    switch (item.mItemType == cube ? GetBoosterFor(item.mGroupSize) : none) {
        case rocket: return picture + "_rocket";
        case bomb: return picture + "_bomb";
        case colorBall: return picture + "_ball";
        default: return picture;
    }
}

std::string GetTargetSpriteName(const LevelTarget& target) {
    ItemData piece = CreateDefaultItem(target.mItemType);
    const auto goal = goals.find(target.mItemType);
    const std::string_view pattern = goal == goals.end() ? GetElementTemplate(piece).picture : goal->second;
    for (const EColorType color : {target.mColor, EColorType::autoMax}) { // potions and others always have one
        piece.mColor = color;
        for (piece.mLevel = 9; piece.mLevel > 0; --piece.mLevel)
            if (std::string picture = FillPicture(pattern, piece); Pictures::GetInstance().Has(picture)) return picture;
    }
    return "";
}
