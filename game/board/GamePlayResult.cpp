// Opens the windows that follow when a level is over, and tells its result to all who count it.
#include "game/app/levels/ProgressManager.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/windows/PanelHelper.h"
#include "game/board/GamePlay.h"
#include "game/platform/strategy/FeatureAndStrategyManager.h"

static void ShowWindow(const char* name) {
    if (!outside::isSilent) PanelHelper::Open(name);
}

// A tool that was taken while the last move still ran would stay in the player's hand, above all that follows.
static void PutToolBack() {
    GamePlay::mGameStatus.mPropMode = PropMode::none;
    onToolPutBack();
}

// A video turns the gift found in this level into coins, for those who have never paid.
static bool HasGiftOffer() {
    return isGiftShown() && NativeBridge::IsRewardedVideoReady("gameover") &&
           PlayerDataManager::GetInstance().IsNonPayingUser();
}

void GamePlay::FailLevel() {
    if (std::exchange(mGameStatus.mResultShown, true)) return;
    ShowFailWindow();
    CloseLevelMenus();
    onMood(MascotMood::sad);
}

// First the player is offered more moves. When he declines, he has lost.
void GamePlay::LoseLevel() {
    GameStatus& status = mGameStatus;
    status.mResultShown = true;
    if (IsLevelKind(LevelKind::gold_level)) {
        PutToolBack();
        SetPlayerInGame(false); // nothing is lost by closing the game now
        return ShowWindow("GoldLevelVictoryWindow");
    }
    if (status.mMovesOutOfferDone) {
        if (HasGiftOffer()) OpenWindow("GiftBoxInGameToCoinWindow", &GamePlay::ShowFailWindow);
        else ShowFailWindow();
    } else {
        ++status.mMovesOutOfferCount;
        ShowWindow("MovesUseOutWindow");
    }
    CloseLevelMenus();
    onMood(MascotMood::sad);
}

void GamePlay::PlayOn() { mGameStatus.mResultShown = false; }
void GamePlay::GiveUp() {
    PutToolBack(); // a gift may be offered before he sees that he has lost
    mGameStatus.mMovesOutOfferDone = true;
    mGameStatus.mResultShown = false;
}

void GamePlay::WinLevel() {
    GameStatus& status = mGameStatus;
    if (std::exchange(status.mResultShown, true)) return;
    status.mLevelWon = true;
    CurrentLevel::mFailStreak = 0;
    SetPlayerInGame(false);
    onGoalsMet();
    PutToolBack();
    CloseLevelMenus();
    if (IsLevelKind(LevelKind::time_limited_level)) return; // its clock stands still until the player stops it
    OpenWindow("EndRocketWindow", &GamePlay::OnEndRocketsFinished);
    onMood(MascotMood::victory);
}

void GamePlay::OnEndRocketsFinished() {
    if (HasGiftOffer()) OpenWindow("GiftBoxInGameToCoinWindow", &GamePlay::OpenVictoryWindow);
    else OpenVictoryWindow();
}
void GamePlay::OpenVictoryWindow() { ShowWindow("VictoryWindow"); }

// Until here the level counts as being played. So who closes the game at an offer loses the life at the next start, and
// only once.
void GamePlay::ShowFailWindow() {
    PutToolBack();
    ShowWindow("FailWindow");
    ++CurrentLevel::mFailStreak;
    if (outside::isSilent) return;
    SetPlayerInGame(false);
    auto* const strategies = FeatureAndStrategyManager::GetInstance();
    if (strategies && IsCurrentLevel()) strategies->AddFail();
    onLevelLost();
    if (IsLevelKind(LevelKind::normal)) ProgressManager::GetInstance().AddFailCount(mLevelInfo->mIndex);
    PlayerDataManager::GetInstance().UseLife();
}

void GamePlay::CloseLevelMenus() {
    for (const char* const window :
         {"GamePauseWindow", "QuitConfirmWindow", "BuyLiveWindow", "BuyPropWindow", "ShopWindow", "ReplayWindow"})
        PanelHelper::Close(window);
}
