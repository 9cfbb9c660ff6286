// Opens when the player has quit a level, and offers to try it again.
#pragma once

#include "game/levelflow/end/RetryWindow.h"
#include "game/levelflow/start/GoalList.h"

class ReplayWindow : public RetryWindow {
public:
    ReplayWindow() : RetryWindow(VideoRewardKind::replayWatchAd, "replay") {}
    static ReplayWindow* GetInstance() { return sInstance; }

    void OnAdRewarded() { Start(true); }

private:
    PARTS(Object, mStarList);
    PART(GoalList, mGoals);

    void OnCreated() override;
    void Refresh() override;
    void OnVideoButton() override;

    static inline Ref<ReplayWindow> sInstance;
};
