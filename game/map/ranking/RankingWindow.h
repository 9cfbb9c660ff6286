// Shows how far the player's friends have come, or how he can find them.
#pragma once

#include "engine/scene/Routine.h"
#include "game/app/windows/Dialog.h"

class RankingWindow : public Dialog {
public:
    static RankingWindow* GetInstance() { return sInstance; }

    void ShowLoading(); // until an answer has come, or none will
    Routine AskAgain(); // after a login, once the server has had time for it
    void OnRankingRefreshed();
    void RefreshLoginState();

private:
    PART(Object, mRankingLevelWidget);
    PART(Object, mUnLogInWidget);
    PART(Label, mTextLevelNum);
    PART(Object, mButtonFacebookLogIn);
    PART(Object, mLoading);

    void OnCreated() override;
    void OnShown() override;
    Routine LoginWatchRoutine();

    static inline Ref<RankingWindow> sInstance;
};
