#include "game/map/lobby/RankingSubUI.h"

#include "game/app/levels/ProgressManager.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/widgets/PointerListener.h"
#include "game/map/ranking/LevelRankingDataManager.h"

COMPONENT(RankingSubUI);

void RankingSubUI::OnStarted() {
    OnClick(mButtonFacebookLogIn, {this, [] {
                                       if (!NativeBridge::HasLoginFacebook()) NativeBridge::FacebookLogin();
                                   }});
}

Routine RankingSubUI::LoginWatchRoutine() {
    static constexpr std::size_t enough = 30; // friends: they aren't asked for again before another login
    LevelRankingDataManager& ranking = LevelRankingDataManager::GetInstance();
    ranking.SetInLobby(true); // the player may have come further
    for (bool isAsked = ranking.GetEntries().size() >= enough;;) {
        const bool isLoggedIn = NativeBridge::HasLoginFacebook();
        if (isLoggedIn && !isAsked) ranking.RequestRanking();
        isAsked = isLoggedIn;
        mTextLevelNum->Show("{Level} " + std::to_string(GetReachedLevel() + 1));
        mUnLogInWidget->SetActive(!isLoggedIn);
        mLoading->SetActive(isLoggedIn && ranking.IsWaiting());
        mRankingLevelWidget->SetActive(isLoggedIn && !ranking.IsWaiting());
        co_await Seconds(1);
    }
}
