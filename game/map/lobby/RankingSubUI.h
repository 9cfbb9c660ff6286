// The lobby's page of friends.
#pragma once

#include "engine/Part.h"
#include "engine/Routine.h"

class RankingSubUI : public Component {
    PART(Object, mRankingLevelWidget);
    PART(Object, mUnLogInWidget);
    PART(Object, mButtonLogIn);

    void OnStarted() override;
    void OnShown() override;
    Routine LoginWatchRoutine();
};
