// The lobby's middle page: the next level and those around it, the crown of the winning streak, and what else there is
// to do.
#pragma once

#include "engine/picture/Animator.h"
#include "engine/picture/Image.h"
#include "engine/scene/Routine.h"
#include "game/daily/chests/WinPrizeWidget.h"
#include "game/levelflow/start/LevelTitle.h"
#include "game/map/home/HomeButtons.h"
#include "game/map/lobby/LobbyLevelItem.h"

class HomeSubUI : public Component {
public:
    static inline bool mIsWinBack = false; // the player has just won: the page shows it, once

    void Refresh();
    Routine PlayWinBack();
    void StepStarCounter(); // a star has arrived
    Vec2 GetStarPrizePosition() const { return mButtons->Find("StarPrize")->GetIconPosition(); }
    Vec2 GetPlayButtonPosition() const { return mButtonPlayCurrentLv->ToCanvas(); }

private:
    PART(HomeButtons, mButtons);
    PARTS(LobbyLevelItem, mLevelList);  // the last won level, the next one, and some more
    PART(Object, mButtonProgressPrize); // the chest that waits further on
    PART(Text, mTextProgressPrize);
    PART(LevelTitle, mLevelTitle);
    PART(Object, mTextComingSoon); // in place of the title, once all levels are won
    PART(Object, mButtonPlayCurrentLv);
    PART(Animator, animPlayButton);
    PART(Image, mCrown);
    PART(Animator, animCrown);
    PART(WinPrizeWidget, mWinPrize);

    void OnStarted() override;
    void OnShown() override { Refresh(); }
    void ShowLevel(int index);
    void ShowCrown(const char* motion);

    int mShownStreak = 0;
};
