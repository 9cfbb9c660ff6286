#include "game/map/ranking/RankingWindow.h"

#include "game/app/levels/ProgressManager.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/widgets/PointerListener.h"
#include "game/map/ranking/LevelRankingDataManager.h"

COMPONENT(RankingWindow);

static bool IsLoggedIn() { return NativeBridge::HasLoginFacebook() || NativeBridge::HasLoginIOS(); }

void RankingWindow::OnCreated() {
    Dialog::OnCreated();
    sInstance = this;
    OnClick(mButtonFacebookLogIn, {this, [] {
                                       if (!NativeBridge::HasLoginFacebook()) NativeBridge::FacebookLogin();
                                   }});
}

void RankingWindow::OnShown() {
    Dialog::OnShown();
    mTextLevelNum->Show("{Level} " + std::to_string(GetReachedLevel()));
    LevelRankingDataManager& ranking = LevelRankingDataManager::GetInstance();
    ranking.SetInLobby(false); // the player may have come further, and he looks at the top first
    ranking.RequestRanking();
    mLoading->SetActive(ranking.IsWaiting());
    RefreshLoginState();
    LoginWatchRoutine();
}

void RankingWindow::ShowLoading() {
    mLoading->SetActive(true);
    RefreshLoginState();
}

Routine RankingWindow::AskAgain() {
    ShowLoading();
    co_await Seconds(5);
    LevelRankingDataManager::GetInstance().RequestRanking();
}

void RankingWindow::OnRankingRefreshed() {
    mLoading->SetActive(false);
    RefreshLoginState();
}

void RankingWindow::RefreshLoginState() {
    const bool isLoggedIn = IsLoggedIn();
    if (!isLoggedIn) mLoading->SetActive(false);
    mUnLogInWidget->SetActive(!isLoggedIn);
    mRankingLevelWidget->SetActive(isLoggedIn && !mLoading->IsActive());
}

// The player may log in or out elsewhere.
Routine RankingWindow::LoginWatchRoutine() {
    while (true) {
        const bool wasLoggedIn = !mUnLogInWidget->IsActive();
        if (wasLoggedIn != IsLoggedIn()) RefreshLoginState();
        co_await Seconds(1);
    }
}
