// The lobby's page of friends.
#pragma once

#include "engine/Part.h"
#include "engine/Routine.h"
#include "engine/Text.h"

class RankingSubUI : public Component {
    PART(Object, mRankingLevelWidget);
    PART(Object, mUnLogInWidget);
    PART(Text, mTextLevelNum);
    PART(Object, mButtonFacebookLogIn);
    PART(Object, mLoading);

    void OnStarted() override;
    void OnShown() override { LoginWatchRoutine(); }
    Routine LoginWatchRoutine();
};
