// The lobby's page on how far friends have come.
#pragma once

#include "engine/scene/Part.h"
#include "engine/scene/Routine.h"
#include "game/app/widgets/Label.h"

class RankingSubUI : public Component {
    PART(Object, mRankingLevelWidget);
    PART(Object, mUnLogInWidget);
    PART(Label, mTextLevelNum);
    PART(Object, mButtonFacebookLogIn);
    PART(Object, mLoading);

    void OnStarted() override;
    void OnShown() override { LoginWatchRoutine(); }
    Routine LoginWatchRoutine();
};
