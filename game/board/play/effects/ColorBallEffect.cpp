#include "game/board/play/effects/ColorBallEffect.h"

#include "game/board/play/EffectNames.h"
#include "game/board/play/effects/ColorBallProjectile.h"

#include <algorithm>
#include <utility>

void ColorBallEffect::Play(EItemType partner, EColorType color, float delay, const std::vector<CellPos>& members) {
    mKind = partner;
    mColor = color;
    Sweep({"mEffect_Ball_+", "qv_sound_color", "mEffect_Ball_End", 2, 1, 0.1f, 0.05f, 0.5f}, delay, members);
}

void ColorBallEffect::SendTo(CellPos cell) {
    AddFlier<ColorBallProjectile>(GetEffectName("mEffect_ColorBall_Line_+", mColor)).Launch(*this, cell);
}

void ColorBallEffect::OnArrived(CellPos cell) {
    if (mKind == EItemType::none) return ColorSweep::OnArrived(cell);
    if (const auto found = std::ranges::find(mTargets, cell); found != mTargets.end()) mTargets.erase(found);
    Replace(cell);
}

void ColorBallEffect::OnReplaced(int index, CellPos cell) {
    mConverted.push_back(index);
    const auto task = mKind == EItemType::rocket ? EveryDayTaskType::createRocket : EveryDayTaskType::createBomb;
    onTaskStep(task, 1, cell.mX, cell.mY);
}

void ColorBallEffect::OnSwept() {
    if (mKind != EItemType::none) {
        SetOffConverted();
        return;
    }
    mHold.EndInputLock();
    EndAfter(1);
}

Routine ColorBallEffect::SetOffConverted() {
    co_await Seconds(0.7f);
    std::vector<ItemData*> boosters;
    for (const int index : std::exchange(mConverted, {}))
        if (ItemData* const booster = Game().GetItemData(index)) boosters.push_back(booster);
    SortByDirection(boosters, EDir::down);
    for (const ItemData* const booster : boosters) mConverted.push_back(booster->mIndex);
    while (Game().ActivateNextBooster(mConverted)) co_await Seconds(0.35f);
    GetObject().Destroy();
}

void ColorBallEffect::SortByDirection(std::vector<ItemData*>& items, EDir direction) {
    std::ranges::stable_sort(items, {}, [direction](const ItemData* item) {
        switch (direction) {
            case EDir::up: return std::pair(item->mY, item->mX);
            case EDir::down: return std::pair(-item->mY, item->mX);
            case EDir::right: return std::pair(item->mX, -item->mY);
            case EDir::left: return std::pair(-item->mX, -item->mY);
            default: return std::pair(0, 0);
        }
    });
}
