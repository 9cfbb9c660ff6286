// The lobby's middle page: the next level, and the crown of the winning streak.
#pragma once

#include "engine/Image.h"
#include "engine/Part.h"
#include "engine/Routine.h"
#include "game/app/Label.h"

class HomeSubUI : public Component {
public:
    static inline bool mIsWinBack = false; // the player has just won: the page shows it, once

    void Refresh();
    void StepStarCounter(); // a star has arrived
    Vec2 GetStarPrizePosition() const { return mButtonStarPrize->ToCanvas(); }

private:
    PART(Object, mButtonPlayCurrentLv);
    PART(Label, mTextGuanKa);
    PART(Object, mButtonPushLv);
    PART(Object, mButtonStarPrize);
    PART(Text, mTextStarPrize);
    PART(Image, mImageStarPercent);
    PART(Image, mCrown);
    PART(Object, mWinPrizeSlot);

    void OnCreated() override;
    void OnStarted() override;
    void OnShown() override;
    Routine PushLevelRoutine();
    Routine PlayWinBack();
    void ShowLevel();
    void ShowCrown(int wins);
    void ShowStars();

    int mShownStreak = 0, mStarCount = 0;
};
