// One table tells of each kind whether it falls, what can hit it, and what it is worth.
#include "game/board/records/ItemKinds.h"

#include "engine/base/Log.h"
#include "game/app/levels/LevelFiles.h"

#include <algorithm>
#include <array>
#include <initializer_list>

namespace {

// Each trait is a bit of its own, so that a row can join several with | and MakeDefault can test
// them one by one. A new trait needs the next free power of two.
enum Trait : unsigned {
    Falls = 1,
    Displaced = 2,  // a moving pig may change places with it
    Infected = 4,   // a virus may take its place
    Target = 8,     // projectiles may choose it
    SideHit = 16,   // a blast beside it hits it
    Parts = 32,     // it counts and scores part by part
    StaysSeen = 64, // its view plays its own end
};

// The kinds of one row share all its values. Size and cooldown may be left out and are then 1 and
// 0. If a kind stood in two rows, the later would replace the earlier.
struct Row {
    std::initializer_list<EItemType> kinds;
    unsigned traits;
    int score;
    int size = 1;
    int cooldown = 0;
};

using enum EItemType;

// Kinds that are missing here have no traits and no score.
const Row rows[] = {
    {{rocket, bomb}, Falls | Displaced | Infected, 100},
    {{colorBall}, Falls | Displaced | Infected, 200},
    {{cube}, Falls | Displaced | Infected | Target, 10},
    {{balloon, nanGua, paintedEggshell, candy, ufo, magicPotion, lockObj, jelly, propBox, flower, ball, ball_basket,
      gold_element},
     Falls | Displaced | Target | SideHit,
     50},
    {{box, cage, virus, clock, shelf, mouse, cementWall, grass_generator, windmill}, Target | SideHit, 50},
    {{pencil_box, breadMachine, oven, bubbleCannon_left, bubbleCannon_right, birdHouse, balloonLauncher_left,
      balloonLauncher_right},
     0,
     50},
    {{bear, tortoise}, Falls, 20},
    {{helicopter}, Falls, 50},
    {{metalBox}, Target, 50},
    {{smallPig, horse, movingPig, coconut}, Falls | Displaced | Target, 50},
    {{moneyBag, smallChicken, timeBomb, cakeBox, smallTower}, Displaced | Target | SideHit, 50},
    {{duck_cage}, Displaced | Target, 50},
    {{compass, penguin, bread, bird, bubbleContainer, rocketBox}, Falls | Target | SideHit, 50},
    {{bowling, can_group}, Target | SideHit | Parts, 20, 2, -1},
    {{huoJian, dieHanTa, paint_box}, Target | SideHit | Parts, 20, 2, 10},
    {{snowman}, Target, 100, 2, 10},
    {{soda}, Target | SideHit, 100, 2, 10},
    {{bubbleBox_2_2}, Target | SideHit | StaysSeen, 100, 2, 10},
    {{gold_box}, Target | Parts, 20, 2, 10},
    {{colorChange_3_3}, Target | SideHit | Parts, 20, 3, 10},
    {{nuclear_device}, Target | SideHit | Parts | StaysSeen, 20, 3, 10},
    {{ice_breaker_up, ice_breaker_down, ice_breaker_left, ice_breaker_right}, Target | SideHit | StaysSeen, 50, 1, 10},
};

// Spreads a row over the fields of a piece. StaysSeen is stored reversed: it clears
// mDestroyViewOnRemove. Without Parts both hit modes keep their starting value, destroy.
ItemData MakeDefault(EItemType kind, const Row& row) {
    const auto has = [&](Trait trait) { return (row.traits & trait) != 0; };
    ItemData item;
    item.mItemType = kind;
    item.mCanFall = has(Falls);
    item.mCanBeDisplaced = has(Displaced);
    item.mCanBeInfected = has(Infected);
    item.mIsHitTarget = has(Target);
    item.mHitBySideBlast = has(SideHit);
    item.mDestroyViewOnRemove = !has(StaysSeen);
    item.mScoreValue = row.score;
    item.mSize = row.size;
    item.mHitCooldown = row.cooldown;
    if (has(Parts)) {
        item.mHitMode = ElementHitMode::special;
        item.mSideHitMode = ElementSideHitMode::hit;
    }
    return item;
}

std::array<ItemData, int(autoMax) + 1> MakeDefaults() {
    std::array<ItemData, int(autoMax) + 1> defaults;
    // Gives every kind its own type first, so that kinds without a row still know what they are.
    // The array is indexed by the value of the enum, autoMax included.
    for (int kind = 0; kind <= int(autoMax); ++kind) defaults[kind].mItemType = EItemType(kind);
    for (const Row& row : rows)
        for (const EItemType kind : row.kinds) defaults[int(kind)] = MakeDefault(kind, row);

    using enum EColorType;
    // The colours must come after the rows, since MakeDefault's result replaces the whole entry
    // and would wipe them.
    defaults[int(windmill)].mWindmillColors = {red, yellow, green, blue};
    defaults[int(huoJian)].mHuoJianColors = {red, yellow, green, blue};
    defaults[int(dieHanTa)].mDieHanTaColors = {red, yellow, green, blue};
    defaults[int(paint_box)].mPaintBoxColors = {blue, red, green, yellow};
    // Two slots for each colour. FindColorSlot gives slot 2 for red, and slot 3 once slot 2 has
    // been emptied.
    defaults[int(nuclear_device)].mColorSlots = {yellow, yellow, red, red, blue, blue, green, green};
    // Ice breakers have no Parts trait, so only their direct hits become special; the side hit
    // mode stays as it was.
    for (const EItemType iceBreaker : {ice_breaker_up, ice_breaker_down, ice_breaker_left, ice_breaker_right})
        defaults[int(iceBreaker)].mHitMode = ElementHitMode::special;
    return defaults;
}

// The table is built once, at the first call. A kind outside the enum gets entry 0 instead of
// reading past the array.
const ItemData& GetDefault(EItemType kind) {
    static const auto defaults = MakeDefaults();
    return defaults[kind >= none && kind <= autoMax ? int(kind) : 0];
}

#define ITEM_TYPE_NAME(name) #name,
// The names are made from the list in ITEM_TYPES. Parse and GetName take a name's index for the
// value of its enum, so the order must stay the same in both.
constexpr std::string_view itemNames[] = {ITEM_TYPES(ITEM_TYPE_NAME)};
#undef ITEM_TYPE_NAME
// These three lists are written by hand in the order of their enums. Change them together with the
// enums and with the limits in GetName.
constexpr std::string_view colorNames[] = {"none", "yellow", "red", "blue", "green", "purple", "orange", "autoMax"};
constexpr std::string_view dirNames[] = {"none", "up", "right", "down", "left"};
constexpr std::string_view openNames[] = {"none", "open", "close"};

// The position of the name becomes the value: green is at index 4 of the colours, so it gives
// EColorType 4. The comparison is exact, upper and lower case included.
template <class Value, std::size_t count>
Value Parse(const std::string_view (&names)[count], std::string_view name, Value otherwise) {
    const auto found = std::ranges::find(names, name);
    return found == std::end(names) ? otherwise : Value(found - std::begin(names));
}

} // namespace

// Returns a copy, so callers can change the piece without touching the shared table.
ItemData CreateDefaultItem(EItemType kind) { return GetDefault(kind); }

// Starts from the kind's defaults and then lays the cell's values over them. Size comes from the
// cell too and replaces the table's; traits, score and cooldown stay. The index and the fall path
// are not set here.
ItemData CreateItem(const LevelFileCell& cell) {
    ItemData item = CreateDefaultItem(cell.GetItemType());
    item.mX = cell.mX;
    item.mY = cell.mY;
    item.mColor = EColorType(cell.mColor);
    item.mLevel = cell.mLevel;
    item.mSize = cell.mSize;
    item.mDir = EDir(cell.mDir);
    item.mOpenStatus = EOpenStatus(cell.mOpenStatus);
    item.mTimer = cell.mTimer;
    item.mRocketType = ERocketType(cell.mRocketType);
    return item;
}

// A score above 0 marks a piece. The big rocket has no row and so no score, and is named for that
// reason; a new kind without a score needs the same.
bool IsPiece(EItemType kind) { return GetDefault(kind).mScoreValue > 0 || kind == big_rocket; }

int GetFixedLevel(EItemType kind) {
    switch (kind) {
        case metalBox: return 1;
        case nanGua: return 3;
        case cakeBox: return 4;
        case paint_box: return 5;
        default: return 0;
    }
}

// A smallChicken cell leaves as a cake box of level 4. Other cells stay as they are, so a second
// call changes nothing.
void ReplaceFormerKind(LevelFileCell& cell) {
    if (cell.GetItemType() != smallChicken) return;
    cell.mItemType = int(cakeBox);
    cell.mLevel = std::uint8_t(GetFixedLevel(cakeBox));
}

// Both ends of the box are included. An ice breaker's track lies behind it, against the direction
// in its name: ice_breaker_up at (3, 5) with level 2 covers (3, 3) to (3, 5). At level 0 only its
// own cell is left.
BoardBorder GetFootprint(EItemType kind, int x, int y, int size, int level, EDir dir) {
    switch (kind) {
        case ice_breaker_up: return {x, x, y - level, y};
        case ice_breaker_down: return {x, x, y, y + level};
        case ice_breaker_left: return {x, x + level, y, y};
        case ice_breaker_right: return {x - level, x, y, y};
        case big_rocket:
            // Without a direction the box is empty, as its upper ends lie below its lower ones: at
            // (2, 3) it is columns 2 to 1 and rows 3 to 2, and Contains is false for every cell.
            if (dir == EDir::none) return {x, x - 1, y, y - 1};
            return dir == EDir::left || dir == EDir::right ? BoardBorder{x, x + 1, y, y} : BoardBorder{x, x, y, y + 1};
        // The last cell is size - 1 further on: size 2 at (3, 4) covers columns 3 to 4 and rows 4
        // to 5.
        default: return {x, x + size - 1, y, y + size - 1};
    }
}
// Uses the present level, so the footprint of an ice breaker changes whenever its level does.
BoardBorder GetFootprint(const ItemData& item) {
    return GetFootprint(item.mItemType, item.mX, item.mY, item.mSize, item.mLevel, item.mDir);
}

BoardBorder GetFootprint(const LevelFileCell& piece) {
    return GetFootprint(piece.GetItemType(), piece.mX, piece.mY, piece.mSize, piece.mLevel, EDir(piece.mDir));
}

EItemType ParseItemType(std::string_view name) {
    // Older levels call three kinds by other names.
    if (name == "duck") return bear;
    if (name == "mianBao") return pencil;
    // smallChicken is still a kind of its own, so this has to come before the lookup by name.
    if (name == "smallChicken") return cakeBox;
    const EItemType kind = Parse(itemNames, name, autoMax);
    if (kind == autoMax && EditorModeSwitch::IsEditorMode) LogError("仅在编辑器上输出，物品类型异常：{}", name);
    return kind;
}

// A misspelt colour can't be told from a written autoMax afterwards.
EColorType ParseColorType(std::string_view name) { return Parse(colorNames, name, EColorType::autoMax); }
EDir ParseDir(std::string_view name) { return Parse(dirNames, name, EDir::none); }
EOpenStatus ParseOpenStatus(std::string_view name) { return Parse(openNames, name, EOpenStatus::none); }
ERocketType ParseRocketType(std::string_view name) {
    return name == "vertical" ? ERocketType::vertical : ERocketType::horizontal;
}
std::string_view GetName(EItemType kind) { return itemNames[kind >= none && kind <= autoMax ? int(kind) : 0]; }
// As unsigned, a negative value becomes a huge one, so a single comparison guards both ends. The 8
// here, and the 5 and 3 below, are the lengths of the name lists.
std::string_view GetName(EColorType color) { return colorNames[unsigned(color) < 8 ? int(color) : 0]; }
std::string_view GetName(EDir dir) { return dirNames[unsigned(dir) < 5 ? int(dir) : 0]; }
std::string_view GetName(EOpenStatus status) { return openNames[unsigned(status) < 3 ? int(status) : 0]; }

// Odd ids are entries and even ids exits: 7 leads in and 8 leads out. Values outside the range
// have no kind.
TeleportKind GetTeleportKind(TeleportId gate) {
    if (gate <= TeleportId::none || gate > TeleportId::out_15) return TeleportKind::none;
    return int(gate) % 2 ? TeleportKind::tpIn : TeleportKind::tpOut;
}

// The exit of an entry has the next id, so entry 5 leads to the cell with id 6; if several have
// it, the first counts. Cell (0, 0) can also be a real place, so the result alone doesn't show
// that an exit was found.
CellPos FindTeleportExit(const std::vector<LevelFileCell>& cells, TeleportId entry) {
    if (GetTeleportKind(entry) != TeleportKind::tpIn) return {};
    const auto exit =
        std::ranges::find(cells, int(entry) + 1, [](const LevelFileCell& cell) { return int(cell.mTeleportId); });
    return exit == cells.end() ? CellPos() : CellPos{exit->mX, exit->mY};
}
