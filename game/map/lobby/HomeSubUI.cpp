// What it shows, and what a won level changes.
#include "game/map/lobby/HomeSubUI.h"

#include "engine/Template.h"
#include "engine/Tween.h"
#include "game/app/AudioManager.h"
#include "game/app/Named.h"
#include "game/app/PanelHelper.h"
#include "game/app/PlayerDataManager.h"
#include "game/app/PointerListener.h"
#include "game/app/ProgressManager.h"
#include "game/map/LevelEntry.h"

#include <fmt/format.h>

#include <algorithm>

COMPONENT(HomeSubUI);

// The presents for wins in a row stand here, once there are any.
void HomeSubUI::OnCreated() {
    if (const Template* const prize = Template::Get("WinPrizeWidget")) prize->Make(*mWinPrizeSlot)->SetActive(true);
}

void HomeSubUI::OnStarted() {
    OnClick(mButtonPlayCurrentLv, {this, [] { OpenCurrentLevel(); }});
    OnClick(mButtonPushLv, {this, [] { PanelHelper::Open("PushLvTipWindow_Prize"); }});
    OnClick(mButtonStarPrize, {this, [] { PanelHelper::Open("StarRewardTipWindow"); }});
}

void HomeSubUI::OnShown() {
    mStarCount = PlayerDataManager::GetInstance().GetPlayerData().CollectStarNum;
    ShowStars();
    Refresh();
    PushLevelRoutine();
}

void HomeSubUI::Refresh() {
    if (PanelHelper::IsShown("StarCollectWindow")) return ShowCrown(mShownStreak);
    if (std::exchange(mIsWinBack, false)) return void(PlayWinBack());
    ShowCrown(mShownStreak = Ask<int>("PushLevelManager.GetWinCount"));
    Tell("WinPrizeWidget.RefreshProgress", 0);
    ShowLevel();
}

Routine HomeSubUI::PlayWinBack() {
    ShowCrown(mShownStreak = Ask<int>("PushLevelManager.GetWinCount"));
    ShakeScale(mButtonPlayCurrentLv, {0.2f, 0.2f}, 0.3f);
    ShakeScale(&mCrown->GetObject(), {0.4f, 0.4f}, 0.3f);
    co_await Seconds(0.3f);
    if (mShownStreak >= 1) AudioManager::PlaySound("qv_sound_StarArrival");
    Tell("WinPrizeWidget.RefreshProgress", 0.2f);
    ShowLevel();
}

void HomeSubUI::ShowLevel() {
    ProgressManager& progress = ProgressManager::GetInstance();
    const LevelInfo* const level = progress.GetLevel(progress.mCurrentLevel);
    if (level) mTextGuanKa->Show("{Level} " + level->mLevelText);
    else mTextGuanKa->Show("{ComingSoon}");
}

void HomeSubUI::ShowCrown(int wins) {
    mCrown->GetObject().SetActive(wins > 0);
    if (wins > 0) mCrown->picture = fmt::format("crown_{}_big", std::min(wins, 3));
}

Routine HomeSubUI::PushLevelRoutine() {
    while (true) {
        const bool isOpen = Ask<int>("PushLevelManager.GetRemainingSeconds") > 0;
        mButtonPushLv->SetActive(isOpen);
        if (!isOpen) PanelHelper::Close("PushLvTipWindow_Prize");
        co_await Seconds(1);
    }
}

void HomeSubUI::ShowStars() {
    mTextStarPrize->text = fmt::format("{}/{}", mStarCount, PlayerDataManager::StarPrizeRequireNum);
    mImageStarPercent->fill = std::min(float(mStarCount) / PlayerDataManager::StarPrizeRequireNum, 1.f);
}

void HomeSubUI::StepStarCounter() {
    ++mStarCount;
    ShowStars();
    ShakeScale(mButtonStarPrize, {0.1f, 0.1f}, 0.1f);
}
