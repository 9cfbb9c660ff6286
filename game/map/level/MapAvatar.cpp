#include "game/map/level/MapAvatar.h"

#include "engine/picture/Group.h"
#include "game/app/levels/CurrentLevel.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/widgets/PointerListener.h"
#include "game/levelflow/start/LevelEntry.h"
#include "game/levelflow/start/PushLevelManager.h"
#include "game/map/home/TelescopicStrip.h"
#include "game/map/level/LevelPoint.h"

COMPONENT(MapAvatar);

void MapAvatar::OnStarted() {
    OnClick(mImage, {this, [] {
                         OpenCurrentLevel();
                         TelescopicStrip::Close();
                     }});
}

void MapAvatar::Place(Vec2 point) {
    RefreshCrowns();
    const bool hasJustWon = CurrentLevel::mMapFromLevel < CurrentLevel::mMapToLevel;
    if (mWalk.IsRunning() && hasJustWon) return; // he walks on
    mWalk.Kill();
    mWalk = {}; // whoever waits for him goes on
    GetObject().SetAnchoredPosition(point);
    ShowAt(LevelPoint::GetShownLevel());
}

// Behind the last level there is no place to stand.
void MapAvatar::ShowAt(int level) {
    const bool exists = ProgressManager::GetInstance().GetLevel(level);
    GetObject().GetOrAdd<Group>().alpha = exists ? 1 : 0;
    GetObject().ignoresTaps = !exists;
}

void MapAvatar::WalkTo(Vec2 point, Callback<> arrived) {
    const float seconds = (point - GetStripPosition()).Length() / Speed;
    mWalk = MoveAnchoredTo(&GetObject(), point, seconds, Ease::OutSine).Then(std::move(arrived));
    ShowAt(CurrentLevel::mMapToLevel);
}

void MapAvatar::RefreshCrowns() {
    const int wins = PushLevelManager::GetInstance().GetWinCount();
    for (std::size_t i = 0; i < mCrownList.size(); ++i)
        mCrownList[i]->SetActive(int(i) + 1 == std::min(wins, int(mCrownList.size())));
}
