// The display of a level that is played against the clock. When all goals are reached the clock stands still, and the
// player stops it himself to win.
#pragma once

#include "engine/picture/Image.h"
#include "engine/scene/Part.h"
#include "engine/scene/Routine.h"
#include "game/app/widgets/Label.h"
#include "game/app/windows/BaseWindow.h"
#include "game/board/play/overlays/ItemCollectInfo.h"

class TimeLimitedLevelGamingWindow : public BaseWindow {
public:
    static TimeLimitedLevelGamingWindow* GetInstance() { return sInstance; }

    void BeginLevel(); // another one is on the board
    void Restart();    // the clock, from full
    void EnableStopButton();

    // What was collected leaves a trail on its way here, and counts when it arrives.
    void SpawnTrail(const ItemCollectInfo& info);
    void OnTrailArrived(const ItemCollectInfo& info, Vec2 point);
    bool HasTrailsInFlight() const { return mTrailCount > 0; }

private:
    PART(Object, mButtonClose);
    PART(Image, mTimeProgress);
    PART(Text, mTextCountDown);
    PART(Image, mTargetIcon);
    PART(Image, mTargetProgress);
    PART(Text, mTextTargetNum);
    PART(Object, mTargetObject); // runs along the bar, ahead of the trails
    PART(Object, mButtonStop);
    PART(Object, mHandTip);
    PART(Object, mAlertEffect);
    PART(Object, mTop);
    PART(Object, mTrails);
    VALUE(const Template*, mEffect_Collect);
    VALUE(const Template*, mTrail);

    void OnCreated() override;
    void OnStarted() override;
    void OnShown() override;
    void OnHidden() override;

    Routine RunTimer();
    void ShowRemainingTime(float part);
    void ShowCountDown(int seconds);
    void RefreshTarget();
    void OfferStop(bool isOffered);
    void OnStopButton();
    Routine RunStopSequence();
    void OnCloseButton();
    void MoveProgressMarker();

    static inline Ref<TimeLimitedLevelGamingWindow> sInstance;

    bool mIsTimeOut = false;
    int mTrailCount = 0;
};
