// Opens when a small game is won. Its prize is paid when the window opens, and once more for a video.
#pragma once

#include "game/minigames/SmallGameInfo.h"
#include "game/minigames/windows/SmallGameResultWindow.h"

class SmallGameWinWindow : public SmallGameResultWindow {
public:
    static void GrantDoubleReward(); // also when the window is gone

private:
    PART(Object, mYouWinGroup);
    PART(Object, mGoldGroup);
    PART(Text, mTextPrizeNum);
    PART(Object, mGetGroup);
    PART(Object, mButtonGet);
    PART(Object, mButtonAds);
    PART(Object, mLeft); // where the buttons stand
    PART(Object, mMid);
    PART(Object, mRight);

    void OnCreated() override;
    void OnShown() override;
    void Refresh();
    void OfferVideo(bool isOffered);
    void ShowPrize(float coins);
    void OnDoubleClicked();
    void ShowDoubled();
    void OnCollectClicked();

    static inline Ref<SmallGameWinWindow> sInstance;

    float mShownPrize = 0;
    const SmallGameInfo* mShownInfo = nullptr;
};
