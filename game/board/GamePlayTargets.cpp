// Counts what is cleared and collected.
#include "game/board/GamePlay.h"
#include "game/board/play/overlays/ItemCollectWindow.h"
#include "game/board/records/Targets.h"

#include <algorithm>

void GamePlay::CountTarget(EItemType kind, EColorType color, int size, EDir dir, Vec2 point, bool withFlight,
                           std::optional<Vec2> part) {
    const int slot = FindTargetSlot(mTargetList, kind, color);
    if (slot < 0) return;
    LevelTarget& target = mTargetList[std::size_t(slot)];
    // A gold level shows what is still to be had, so bars count down.
    const int step = kind == EItemType::gold_element ? -1 : 1;
    target.mCount += step;

    if (IsLevelKind(LevelKind::time_limited_level)) {
        startTrail({CollectIconKind::autoMax, slot, point});
        if (kind == EItemType::ball) PlayBallDestroyEffect(point);
        return;
    }
    const CollectIconKind icon = CollectIconMap::GetIcon(kind, color, size, dir);
    if (icon != CollectIconKind::none && withFlight)
        ItemCollectWindow::GetInstance().AddRequest({icon, slot, point, part});
    else target.mArrived += 1;
}

void GamePlay::CountTarget(const ItemData& item, bool withFlight) {
    CountTarget(item.mItemType, item.mColor, item.mSize, item.mDir, item.GetLocalPosition(), withFlight);
}
void GamePlay::CountCover(EItemType cover) { CountTarget(cover, EColorType::none, 1, EDir::none, {}); }

void GamePlay::OnCollectArrived(const ItemCollectInfo& info) {
    if (std::size_t(info.mTargetSlot) >= mTargetList.size()) return;
    mTargetList[std::size_t(info.mTargetSlot)].mArrived += info.mIconKind == CollectIconKind::gold_element ? -1 : 1;
    onCollected(info);
}

bool GamePlay::IsTargetMet(EItemType kind) const {
    return std::ranges::all_of(mTargetList,
                               [&](const LevelTarget& target) { return target.mItemType != kind || target.IsMet(); });
}

// A gold level ends with its moves, and elsewhere gold is only an extra.
bool GamePlay::AreAllTargetsMet() const {
    return !IsLevelKind(LevelKind::gold_level) && std::ranges::all_of(mTargetList, [](const LevelTarget& target) {
        return target.mItemType == EItemType::gold_element || target.IsMet();
    });
}

void GamePlay::ChangeRequirement(EItemType kind, int change) {
    if (mGameStatus.mLevelWon) return; // what still lands after the last goal changes nothing
    for (LevelTarget& target : mTargetList)
        if (target.mItemType == kind) target.mRequired += change;
}

float GamePlay::GetRemainingTargetFraction() const {
    float done = 0, total = 1;
    for (const LevelTarget& target : mTargetList) {
        done += float(std::min(target.mCount, target.mRequired));
        total += float(target.mRequired);
    }
    return std::clamp(1 - done / total, 0.0f, 1.0f);
}
