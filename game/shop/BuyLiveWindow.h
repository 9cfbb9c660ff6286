// Shows the lives and the time until the next one, and sells more while some are missing.
#pragma once

#include "engine/scene/Routine.h"
#include "engine/scene/Tween.h"
#include "game/app/windows/Dialog.h"
#include "game/shop/CoinCounter.h"

class BuyLiveWindow : public Dialog {
public:
    static void OnAdRewarded(); // also when the window is gone

private:
    PART(Object, mHeart);
    PART(Text, mTextLive);
    PART(Text, mTextTime);   // until the next life
    PART(Text, mTextTime_2); // of unlimited lives
    PART(Object, mNextLive);
    PART(Object, mLiveIsFull);
    PART(Object, mOffers);
    PART(Object, mItem_0); // one life for a video
    PART(Object, mButtonAds);
    PART(Object, mButtonReFill);
    PART(Text, mTextPrice);
    PART(Object, mButtonBuyLive);
    PART(Text, mText_Cash);
    PART(Object, mButtonContinue);
    PART(CoinCounter, mCoins);

    void OnCreated() override;
    void OnShown() override;
    Routine KeepUpdating();
    void UpdateLives();
    void ShowArrival(const char* sound);
    void ShowOffers(bool areShown);
    void OnAdsClicked();
    void OnRefillClicked();

    static inline Ref<BuyLiveWindow> sInstance;

    Tween mShake;
};
