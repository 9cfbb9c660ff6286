#include "game/minigames/windows/SmallGameWinWindow.h"

#include "engine/scene/Tween.h"
#include "game/app/Stored.h"
#include "game/app/levels/CurrentLevel.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/loading/LevelManager.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/player/Prize.h"
#include "game/app/sound/AudioManager.h"
#include "game/app/widgets/PointerListener.h"
#include "game/minigames/SmallGameManager.h"
#include "game/platform/GameInterfaceManager.h"
#include "game/shop/rewards/ShowRewards.h"

COMPONENT(SmallGameWinWindow);

static constexpr const char* placement = "tryagain";
static Stored<int> wonPrize("SmallGameWinWindow_Won");

void SmallGameWinWindow::OnCreated() {
    sInstance = this;
    OnClick(mButtonGet, {this, &SmallGameWinWindow::OnCollectClicked});
    OnClick(mButtonAds, {this, &SmallGameWinWindow::OnDoubleClicked});
}

void SmallGameWinWindow::OnShown() {
    ShowGroups({mTitleGroup, mYouWinGroup, mGoldGroup, mGetGroup}, "qv_game_win");
    Refresh();
    SmallGameManager::GetInstance().FinishCurrent();
}

void SmallGameWinWindow::Refresh() {
    mShownInfo = SmallGameManager::GetInstance().GetCurrentInfo();
    wonPrize = mShownInfo ? mShownInfo->mPrizeCoins : 0;
    ShowPrize(float(wonPrize));
    OfferVideo(NativeBridge::IsRewardedVideoReady(placement));
}

void SmallGameWinWindow::OfferVideo(bool isOffered) {
    mButtonAds->SetActive(isOffered);
    mButtonAds->position = mRight->position;
    mButtonGet->position = isOffered ? mLeft->position : mMid->position;
    if (isOffered) NativeBridge::SetAdjustEvent("minigame_double_offered");
}

void SmallGameWinWindow::ShowPrize(float coins) {
    mShownPrize = coins;
    mTextPrizeNum->text = std::to_string(int(coins));
}

void SmallGameWinWindow::OnDoubleClicked() {
    NativeBridge::SetAdjustEvent("minigame_double_clicked");
    GameInterfaceManager::GetInstance().PlayVideo(VideoRewardKind::mini_game_double, placement);
}

void SmallGameWinWindow::GrantDoubleReward() {
    const Prize prize{.Coins = wonPrize};
    GrantPrize(prize);
    NativeBridge::SetAdjustEvent("minigame_double_granted");
    if (sInstance && sInstance->mButtonAds->IsShown()) sInstance->ShowDoubled();
    else ShowRewards(ListPrize(prize));
}

void SmallGameWinWindow::ShowDoubled() {
    OfferVideo(false);
    NumberTo(this, mShownPrize, 2 * float(wonPrize), 1, [this](float coins) { ShowPrize(coins); });
    AudioManager::PlaySound("qv_sound_gold_collect");
}

// A player who came from a level to the first small game goes on with the next level.
void SmallGameWinWindow::OnCollectClicked() {
    if (!mShownInfo || !TakeChoice()) return;
    if (mShownInfo->mKind == SmallGameKind::timeLimitGame)
        return LevelManager::SwitchScene(SceneType::level_GamePlay, SceneType::level_Main);
    ProgressManager& progress = ProgressManager::GetInstance();
    LevelInfo* const next = progress.GetLevel(progress.mCurrentLevel);
    if (!next || mShownInfo->mGameId != 0 || LevelManager::GetFromScene() != SceneType::level_GamePlay)
        return LevelManager::SwitchScene(SceneType::level_SmallGame, SceneType::level_Main);
    CurrentLevel::mLevelInfo = next;
    CurrentLevel::StandOnMap(next->mIndex);
    LevelManager::SwitchScene(SceneType::level_SmallGame, SceneType::level_GamePlay);
}
