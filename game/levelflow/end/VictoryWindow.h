// Opens when a level is won: shows its stars, and leads to the next one.
#pragma once

#include "engine/scene/Routine.h"
#include "game/app/windows/Dialog.h"
#include "game/levelflow/end/LevelWin.h"
#include "game/levelflow/end/VictoryStars.h"
#include "game/levelflow/end/WinStrip.h"
#include "game/levelflow/start/GoalList.h"
#include "game/levelflow/start/LevelTitle.h"
#include "game/shop/piggy/PiggyBankWidget.h"

class VictoryWindow : public Dialog {
    PART(LevelTitle, mLevelTitle);
    PART(VictoryStars, mStars);
    PART(Object, mTargetGroup);
    PART(GoalList, mGoals);
    PART(Object, mPiggyGroup);
    PART(PiggyBankWidget, mPiggyWidget);
    PART(WinStrip, mLuckDrawWidget);
    PART(WinStrip, mPuzzleWidget);
    PART(Text, mTextScoreNum);
    PART(Object, mButtonNext);
    PART(Object, mButtonToEditor);

    void OnCreated() override;
    void OnShown() override;
    void MakeRoomForSnowman();
    void ShowPiggyBank();
    void ShowStrips(const LevelWin& win, bool hasJigsaw);
    Routine FollowUp();
    bool OpenPrompt();

    void OnNextClick();
    void OnCloseClick();
    void OnEditorClick();
    void GoNext();

    std::string mPrompt;     // the window that opens by itself, or at the next tap
    bool mHadAdvert = false; // the offer for the level's gift has shown one already
};
