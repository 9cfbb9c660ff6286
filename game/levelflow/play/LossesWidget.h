// Shows what the player loses by giving the level up: the winning streak's crown, and what this level has counted
// towards the weekday's task or an event's bells. Without any of these it is only a life, and nothing while lives have
// no end.
#pragma once

#include "engine/scene/Part.h"
#include "game/app/Hook.h"
#include "game/app/widgets/Label.h"
#include "game/board/records/EveryDayTaskType.h"

// What the level has counted so far, which is lost by leaving it.
struct LevelCounts {
    EveryDayTaskType task = EveryDayTaskType::autoMax;
    int taskSteps = 0, bells = 0;
};
inline Hook<LevelCounts()> findLevelCounts;

class LossesWidget : public Component {
public:
    void Refresh();
    bool IsMoreThanALife() const { return mIsMoreThanALife; }

private:
    PART(Label, mTextLoss);
    PART(Object, mCrown);
    PARTS(Object, mCrownList); // for one, two, and three or more wins
    PART(Object, mTask);
    PARTS(Object, mAchievementList); // by EveryDayTaskType
    PART(Text, mText_Achievement_Num);
    PART(Object, mBell);
    PART(Text, mTextBellNum);
    PARTS(Object, mAdd_List); // the signs behind the crown and behind the task
    PART(Object, mImageLiveLose);
    OPTIONAL_PART(Object, mImageNothing); // fills the place when nothing is lost

    bool mIsMoreThanALife = false;
};
