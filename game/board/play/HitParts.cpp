// Pieces with colours share one function, those with equal parts another, and a few kinds have their own.
#include "game/board/play/HitParts.h"

#include "game/board/GamePlay.h"
#include "game/board/records/ItemTraits.h"

#include <algorithm>

// Takes the parts that a hit removes and tells HitElement whether the hit struck at all. HitParts
// chooses the way by kind: lists of colours go through TakeColors and ChooseColor, slots and
// windmills have their own functions, and equal parts are numbered from the level. Direct hits
// don't look at colours, while side hits need a match and fail without one. Everything here relies
// on item.mLevel still being the level before the hit.
static ItemElement* GetView(const GamePlay& game, const ItemData& item) { return game.GetItemView(item.mIndex); }

static void Count(GamePlay& game, const ItemData& item, EColorType color, std::optional<Vec2> part = {}) {
    game.CountTarget(item.mItemType, color, item.mSize, item.mDir, item.GetLocalPosition(), true, part);
}

// The place of the colour that the hit takes, or -1. Of a stack, only the first colour can be taken.
static int ChooseColor(GamePlay& game, const std::vector<EColorType>& colors, const Hit& hit, bool isStack) {
    if (colors.empty()) return -1;
    if (!hit.IsFromSide()) return isStack ? 0 : game.GetRandom().Range(0, int(colors.size()));
    // A side hit on a stack must match the front colour. With blue in front and red behind it, a
    // red cube takes nothing.
    if (isStack) return IsRealColor(hit.color) && colors.front() == hit.color ? 0 : -1;
    const auto found = std::ranges::find(colors, hit.color);
    return found == colors.end() ? -1 : int(found - colors.begin());
}

static bool TakeColors(GamePlay& game, ItemData& item, std::vector<EColorType>& colors, const Hit& hit, bool isStack) {
    for (int i = 0; i < hit.strength; ++i) {
        const int place = ChooseColor(game, colors, hit, isStack);
        // A direct hit of strength 3 on two colours takes both, finds none in the third round and
        // still returns true, so the level falls. A side hit with no match returns false, and
        // HitElement stops there.
        if (place < 0) return !hit.IsFromSide();
        // Copied before the erase, since the count below still needs it.
        const EColorType color = colors[std::size_t(place)];
        colors.erase(colors.begin() + place);
        const ItemElement* const view = GetView(game, item);
        Count(game, item, color, view ? view->GetColorPosition(color) : item.GetLocalPosition());
    }
    return true;
}

static bool TakeNuclearSlots(GamePlay& game, ItemData& item, const Hit& hit) {
    for (int i = 0; i < hit.strength; ++i) {
        const int slot = hit.IsFromSide() ? item.FindColorSlot(hit.color) : item.GetRandomColorSlot(game.GetRandom());
        if (slot < 0) return !hit.IsFromSide();
        // The slot is blanked rather than erased, so the other slots keep their places.
        item.mColorSlots[std::size_t(slot)] = EColorType::none;
        Count(game, item, EColorType::none);
    }
    return true;
}

// A windmill loses one colour with each hit, however strong, and then turns.
static bool TurnWindmill(GamePlay& game, ItemData& item, const Hit& hit) {
    const int place = ChooseColor(game, item.mWindmillColors, hit, false);
    // A direct hit still turns a windmill that has no colours left; a side hit needs its colour.
    if (place < 0 && hit.IsFromSide()) return false;
    if (place >= 0) item.mWindmillColors.erase(item.mWindmillColors.begin() + place);
    item.mDir = TurnClockwise(item.mDir);
    if (ItemElement* const view = GetView(game, item)) view->PlayHit();
    return true;
}

static void TakeEqualParts(GamePlay& game, ItemData& item, const Hit& hit) {
    using enum EItemType;
    const ItemElement* const view = GetView(game, item);
    // Parts are numbered from 0, and the highest go first: at level 10, strength 3 takes 9, 8 and
    // 7. At level 2 the same hit takes 1 and 0 and stops.
    for (int part = item.mLevel - 1; part >= 0 && part >= item.mLevel - hit.strength; --part) {
        // Under direct hits, parts above 5 of a gold_box are cover and count for nothing. At level
        // 7 with strength 3, part 6 isn't counted, but 5 and 4 are.
        const bool isCover = item.mItemType == gold_box && !hit.IsFromSide() && part > 5;
        const Vec2 point = view ? view->GetPartPosition(part) : item.GetLocalPosition();
        if (!isCover) Count(game, item, item.mColor, point);
        if (view && item.mItemType == can_group) game.PlayPartEffect(can_group, point, EColorType::none);
        if (view && item.mItemType == colorChange_3_3) game.PlayPartEffect(colorChange_3_3, point, item.mColor);
    }
}

// A machine holds the cells of its track of ice. This frees the farthest one.
static void FreeTrackCell(GamePlay& game, const ItemData& item) {
    const CellPos step = GetTrackStep(item.mItemType);
    // The farthest cell lies mLevel steps away: from x 2 with a step of 1 to the right and level
    // 3, that is x 5. Once the level has fallen to 2, the next hit frees x 4.
    CellData* const cell = game.GetCell(item.mX + step.mX * item.mLevel, item.mY + step.mY * item.mLevel);
    // At level 0 the sum gives the machine's own cell, which must not be emptied here.
    if (cell && item.mLevel > 0) cell->mItemIndex = -1;
}

bool HitParts(GamePlay& game, ItemData& item, const Hit& hit) {
    using enum EItemType;
    switch (item.mItemType) {
        // A compass takes a side hit only from the side it points to. The first test also makes
        // sure that from holds a value before it is read.
        case compass: return !hit.IsFromSide() || *hit.from == item.mDir;
        case windmill: return TurnWindmill(game, item, hit);
        case huoJian: return TakeColors(game, item, item.mHuoJianColors, hit, false);
        case dieHanTa: return TakeColors(game, item, item.mDieHanTaColors, hit, true);
        // Works as a stack for direct hits, which take the front colour, but a side hit may take
        // its colour from any place.
        case paint_box: return TakeColors(game, item, item.mPaintBoxColors, hit, !hit.IsFromSide());
        case nuclear_device: return TakeNuclearSlots(game, item, hit);
        case bowling:
        case can_group:
        case gold_box:
        case colorChange_3_3: TakeEqualParts(game, item, hit); return true;
        case ice_breaker_up:
        case ice_breaker_down:
        case ice_breaker_left:
        case ice_breaker_right: FreeTrackCell(game, item); return true;
        default: return true;
    }
}
