// Says that the level is lost, and offers another try.
#pragma once

#include "game/levelflow/end/RetryWindow.h"

class FailWindow : public RetryWindow {
public:
    FailWindow() : RetryWindow(VideoRewardKind::failFreeProp, "fail") {}
    static FailWindow* GetInstance() { return sInstance; }

    void OnAdRewarded();

private:
    void OnCreated() override;
    void OnShown() override;
    void OnHidden() override;
    void Play() override;

    static inline Ref<FailWindow> sInstance;
};
