#include "game/levelflow/gold/GoldLevelVictoryWindow.h"

#include "engine/scene/Tween.h"
#include "game/app/loading/LevelManager.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/sound/AudioManager.h"
#include "game/app/widgets/PointerListener.h"
#include "game/board/GamePlay.h"
#include "game/levelflow/gold/GoldLevelManager.h"
#include "game/platform/GameInterfaceManager.h"

#include <algorithm>

COMPONENT(GoldLevelVictoryWindow);

static constexpr char placement[] = "tryagain";
static Stored<int> wonGold("GoldLevelVictoryWindow_Won");

void GoldLevelVictoryWindow::OnCreated() { sInstance = this; }

void GoldLevelVictoryWindow::OnStarted() {
    OnClick(mButtonNext, {this, [this] { GoHome(true); }});
    for (Object* button : mButtonClose) OnClick(button, {this, [this] { GoHome(false); }});
    OnClick(mButtonAds, {this, [] {
                             NativeBridge::SetAdjustEvent("gold_double_clicked");
                             GameInterfaceManager::GetInstance().PlayVideo(VideoRewardKind::gold_level_double,
                                                                           placement);
                         }});
}

// Each piece of gold that is dug up lowers the count of its goal.
static int GetWonGold() {
    const GamePlay* const game = GamePlay::GetInstance();
    if (!game) return 0;
    const auto isGold = [](const LevelTarget& target) { return target.mItemType == EItemType::gold_element; };
    const auto goal = std::ranges::find_if(game->mTargetList, isGold);
    return goal == game->mTargetList.end() ? 0 : goal->mRequired - goal->mCount;
}

void GoldLevelVictoryWindow::OnShown() {
    Dialog::OnShown();
    const bool hasVideo = NativeBridge::IsRewardedVideoReady(placement);
    mButtonAds->SetActive(hasVideo);
    if (hasVideo) NativeBridge::SetAdjustEvent("gold_double_offered");
    mStars->Play(3);
    wonGold = GetWonGold();
    mShownGold = 0;
    KeepGold(wonGold);
    AudioManager::StopMusic();
    AudioManager::PlaySound("qv_game_win");
    if (!GamePlay::mLevelInfo) return;
    PlayerDataManager& players = PlayerDataManager::GetInstance();
    int& claimed = players.GetPlayerData().ProgressPrizeLevel; // a designer may try out an early one
    claimed = std::max(claimed, GamePlay::mLevelInfo->mIndex);
    players.SetPlayerData(players.GetPlayerData());
}

void GoldLevelVictoryWindow::KeepGold(int gold) {
    GoldLevelManager::GetInstance().SetGoldCount(gold);
    NumberTo(this, mShownGold, float(gold), 1, [this](float shown) {
        mShownGold = shown;
        std::string digits = std::to_string(int(shown));
        for (int at = int(digits.size()) - 3; at > 0; at -= 3) digits.insert(std::size_t(at), ",");
        mTextGoldNum->text = digits;
    });
}

void GoldLevelVictoryWindow::OnAdRewarded() {
    NativeBridge::SetAdjustEvent("gold_double_rewarded");
    if (sInstance && sInstance->GetObject().IsShown()) return sInstance->ShowDoubled();
    GoldLevelManager& golds = GoldLevelManager::GetInstance();
    golds.SetGoldCount(golds.GetGoldCount() + wonGold);
}

void GoldLevelVictoryWindow::ShowDoubled() {
    mButtonAds->SetActive(false);
    AudioManager::PlaySound("qv_sound_gold_collect");
    KeepGold(2 * wonGold);
}

void GoldLevelVictoryWindow::GoHome(bool playsOn) {
    CurrentLevel::mReturnFromWin = playsOn;
    CallLater(0, {this, [this] { GetObject().SetActive(false); }});
    LevelManager::SwitchScene(SceneType::level_GamePlay, SceneType::level_Main);
}
