// Where its buttons lead.
#include "game/map/MapHome.h"

#include "game/app/CommonHelper.h"
#include "game/app/Named.h"
#include "game/app/PanelHelper.h"
#include "game/app/PlayerDataManager.h"
#include "game/app/PointerListener.h"
#include "game/app/ProgressManager.h"
#include "game/board/GamePlay.h"
#include "game/board/LevelFiles.h"
#include "game/levelflow/LevelPreviewWindow.h"
#include "game/platform/strategy/FeatureAndStrategyManager.h"
#include "game/platform/strategy/FeatureStrategyDataManager.h"
#include "game/shop/OpenShop.h"

static const ComponentType<MapHome> type("MapHome");

void MapHome::OnStarted() {
    OnClick(mButtonPlay, {this, &MapHome::OpenPreview});
    OnClick(mButtonLive, {this, [] { PanelHelper::Open("BuyLiveWindow"); }});
    OnClick(mButtonGold, {this, [] { OpenShop(); }});
    PanelHelper::GetInstance()->onEscape = {this, [] { PanelHelper::Open("ExitConfirmWindow"); }};
    Tell("AudioManager.PlayMusic", "music_loading", true);
    LearnAboutPlayer();
    ShowLevel();
    KeepCounting();
    OpenPreviewAfterWin();
}

// What suits the player is decided here, from tables that the platform may have sent meanwhile.
void MapHome::LearnAboutPlayer() {
    FeatureStrategyDataManager::GetInstance().LoadStrategyData();
    FeatureAndStrategyManager* const strategies = FeatureAndStrategyManager::GetInstance();
    if (!strategies) return;
    strategies->LoadTemplates();
    strategies->CheckNewDay();
    strategies->EvaluateStrategies();
}

void MapHome::ShowLevel() {
    ProgressManager& progress = ProgressManager::GetInstance();
    mLevel = progress.GetLevel(progress.mCurrentLevel);
    if (mLevel && !LevelFiles::Has(mLevel->ChooseLevelFile())) mLevel = nullptr;
    mButtonPlay->SetActive(mLevel);
    if (mLevel) mTextLevel->Show("{Level} " + mLevel->mLevelText);
    else mTextLevel->Show("{MoreLevelsSoon}");
}

// When the loading overlay has opened.
Routine MapHome::OpenPreviewAfterWin() {
    if (!std::exchange(GamePlay::mGameStatus.mReturnFromWin, false) || !mLevel) co_return;
    co_await Seconds(1);
    OpenPreview();
}

void MapHome::OpenPreview() {
    PanelHelper::Open("LevelPreviewWindow",
                      [this](Object& window) { window.Get<LevelPreviewWindow>()->SetLevel(*mLevel); });
}

Routine MapHome::KeepCounting() {
    while (true) {
        const PlayerDataManager& players = PlayerDataManager::GetInstance();
        const PlayerData& player = PlayerDataManager::GetInstance().GetPlayerData();
        const bool isUnlimited = players.HasInfiniteLives(), isFull = player.Live >= PlayerDataManager::MaxLive;
        const auto seconds = isUnlimited ? players.GetInfiniteLifeEndTime() - DateTime::Now()
                                         : PlayerDataManager::LiveRestoreTime - (DateTime::Now() - players.GetLiveRestoreTime());
        mTextLive->text = isUnlimited ? "~" : std::to_string(player.Live);
        if (!isUnlimited && isFull) mTextTime->Show("{IsFull}");
        else mTextTime->text = CommonHelper::FormatTime(int(seconds));
        mTextGold->text = std::to_string(player.Gold);
        co_await Seconds(1);
    }
}
