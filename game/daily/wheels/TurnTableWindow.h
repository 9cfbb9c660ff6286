// Shows the prize wheel, which turns for a video, for coins or for nothing.
#pragma once

#include "engine/scene/Routine.h"
#include "game/app/windows/Dialog.h"
#include "game/daily/wheels/TurnTableManager.h"
#include "game/daily/wheels/Wheel.h"
#include "game/shop/TopBarWidget.h"

class TurnTableWindow : public Dialog {
public:
    static void OnAdRewarded(); // also when the window is gone

private:
    PART(Wheel, mWheel);
    PART(Object, mButtonTurn_Ads); // also the free spin
    PART(Object, mAds);
    PART(Object, mTextFreeSpin);
    PART(Text, mTextAdsCountDown);
    PART(Object, mButtonTurn_Gold);
    PART(Text, mTextPrice);
    PART(TopBarWidget, mTopBarWidget);

    void OnCreated() override;
    void OnShown() override;
    Routine KeepRefreshing();
    void RefreshButtons();
    void OnVideoClicked();
    void OnGoldClicked();
    void StartSpin(SpinSource source);
    void OnSpinFinished();

    static inline Ref<TurnTableWindow> sInstance;

    int mSlot = 0;
};
