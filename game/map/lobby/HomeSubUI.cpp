#include "game/map/lobby/HomeSubUI.h"

#include "game/app/levels/ProgressManager.h"
#include "game/app/levels/TreasureChestManager.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/sound/AudioManager.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/PanelHelper.h"
#include "game/levelflow/start/LevelEntry.h"
#include "game/levelflow/start/PushLevelManager.h"
#include "game/map/home/MainWindow.h"
#include "game/map/home/UnlockTip.h"

#include <fmt/format.h>

#include <algorithm>

COMPONENT(HomeSubUI);

static int GetChestLevel() { return TreasureChestManager::GetInstance().GetNextChestLevel(); }

// First the map has to tell of the winning streak.
static void Play() {
    const PushLevelManager& streak = PushLevelManager::GetInstance();
    LevelInfo* const level = FindCurrentLevel();
    if (level && (streak.GetRemainingSeconds() < 1 || streak.HasTip())) OpenLevel(*level);
}

void HomeSubUI::OnStarted() {
    OnClick(mButtonPlayCurrentLv, {this, Play});
    OnClick(mButtonProgressPrize, {this, [] { ShowUnlockTip(GetChestLevel() + 1, "{ChestAtLv55}"); }});
    PlayerDataManager::GetInstance().mAc_Refresh.Add({this, &HomeSubUI::Refresh});
}

void HomeSubUI::Refresh() {
    if (PanelHelper::IsShown("StarCollectWindow")) return ShowCrown("idle");
    const int level = GetReachedLevel();
    mShownStreak = PushLevelManager::GetInstance().GetWinCount();
    if (std::exchange(mIsWinBack, false)) {
        ShowLevel(level - 1);
        PlayWinBack();
        return;
    }
    ShowLevel(level);
    ShowCrown("idle");
    mWinPrize->RefreshProgress(0);
}

Routine HomeSubUI::PlayWinBack() {
    animPlayButton->Play("button");
    ShowCrown(mShownStreak > 3 ? "shine" : "gain");
    co_await Seconds(0.3f);
    AudioManager::PlaySound("qv_sound_button_clicked");
    if (mShownStreak >= 1 && PushLevelManager::GetInstance().GetRemainingSeconds() >= 1)
        AudioManager::PlaySound("qv_sound_StarArrival");
    ShowLevel(GetReachedLevel());
    mWinPrize->RefreshProgress(0.2f);
}

void HomeSubUI::ShowLevel(int index) {
    ProgressManager& progress = ProgressManager::GetInstance();
    const LevelInfo* const level = progress.GetLevel(index);
    mTextComingSoon->SetActive(!level);
    mLevelTitle->GetObject().SetActive(level);
    if (level) mLevelTitle->Show(*level);
    for (LobbyLevelItem* const item : mLevelList) {
        const LevelInfo* const near = progress.GetLevel(index++ - 1);
        item->GetObject().SetActive(near);
        if (near) item->Setup(*near);
    }
    mButtonProgressPrize->SetActive(GetChestLevel() > 0 && progress.GetLevel(GetChestLevel()));
    mTextProgressPrize->text = std::to_string(GetChestLevel() + 1);
}

void HomeSubUI::ShowCrown(const char* motion) {
    mCrown->GetObject().SetActive(mShownStreak > 0);
    if (mShownStreak <= 0) return;
    mCrown->picture = fmt::format("crown_{}_big", std::min(mShownStreak, 3));
    animCrown->Play(motion);
    animCrown->Queue("idle");
}

void HomeSubUI::StepStarCounter() {
    MainWindow::GetInstance()->AddStarPrizeStar(); // which counts them
    mButtons->Refresh();
    mButtons->RefreshProgress("StarPrize", true);
}
