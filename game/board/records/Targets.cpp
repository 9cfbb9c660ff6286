// Some pieces count as another kind, and for some goals any colour will do.
#include "game/board/records/Targets.h"

#include <algorithm>

namespace {

EItemType GetCountedKind(EItemType kind) {
    switch (kind) {
        case EItemType::pencil_box: return EItemType::pencil;
        case EItemType::oven: return EItemType::cake;
        case EItemType::birdHouse: return EItemType::flyBird;
        default: return kind;
    }
}

EColorType GetCountedColor(EItemType kind, EColorType color) {
    switch (kind) {
        case EItemType::paintedEggshell:
        case EItemType::magicPotion:
        case EItemType::huoJian:
        case EItemType::dieHanTa:
        case EItemType::paint_box:
        case EItemType::colorChange_3_3: return EColorType::autoMax;
        case EItemType::balloon:
        case EItemType::box:
        case EItemType::bowling:
        case EItemType::timeBomb: return color == EColorType::none ? color : EColorType::autoMax;
        default: return color;
    }
}

} // namespace

int FindTargetSlot(const std::vector<LevelTarget>& targets, EItemType kind, EColorType color) {
    const EItemType countedKind = GetCountedKind(kind);
    const EColorType countedColor = GetCountedColor(kind, color);
    const auto slot = std::ranges::find_if(targets, [&](const LevelTarget& target) {
        if (target.mItemType != countedKind) return false;
        return kind == EItemType::gold_element || (target.mColor == countedColor && target.mArrived < target.mRequired);
    });
    return slot == targets.end() ? -1 : int(slot - targets.begin());
}
