// Follows logins.
#include "game/map/lobby/RankingSubUI.h"

#include "game/app/PointerListener.h"
#include "game/app/native/NativeBridge.h"
#include "game/map/ranking/LevelRankingDataManager.h"

COMPONENT(RankingSubUI);

void RankingSubUI::OnStarted() {
    OnClick(mButtonLogIn, {this, [] {
                               if (!NativeBridge::HasLoginFacebook()) NativeBridge::FacebookLogin();
                           }});
}

void RankingSubUI::OnShown() {
    LevelRankingDataManager::GetInstance().RequestRanking();
    LoginWatchRoutine();
}

Routine RankingSubUI::LoginWatchRoutine() {
    while (true) {
        const bool isLoggedIn = NativeBridge::HasLoginFacebook();
        mUnLogInWidget->SetActive(!isLoggedIn);
        mRankingLevelWidget->SetActive(isLoggedIn);
        co_await Seconds(1);
    }
}
