// Opens when a gold level is over: what was dug up waits at home, and a video doubles it.
#pragma once

#include "game/app/windows/Dialog.h"
#include "game/levelflow/end/VictoryStars.h"

class GoldLevelVictoryWindow : public Dialog {
public:
    static void OnAdRewarded(); // also when the window is gone

private:
    PART(VictoryStars, mStars);
    PART(Text, mTextGoldNum);
    PART(Object, mButtonNext);
    PART(Object, mButtonAds);

    void OnCreated() override;
    void OnStarted() override;
    void OnShown() override;
    void KeepGold(int gold);
    void ShowDoubled();
    void GoHome(bool playsOn);

    static inline Ref<GoldLevelVictoryWindow> sInstance;

    float mShownGold = 0;
};
