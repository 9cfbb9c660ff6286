#include "game/levelflow/start/LevelStartWindow.h"

#include "game/app/levels/CurrentLevel.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/PanelHelper.h"
#include "game/levelflow/start/StartBoosters.h"
#include "game/platform/GameInterfaceManager.h"

#include <fmt/format.h>

static constexpr const char* TryAgainVideo = "tryagain";

void LevelStartWindow::OnStarted() {
    OnClick(mButtonPlay, {this, &LevelStartWindow::OnPlayButton});
    OnClick(mButtonAds, {this, &LevelStartWindow::OnVideoButton});
    PlayerDataManager::GetInstance().mAc_Refresh.Add({this, &LevelStartWindow::Refresh});
    PlayerDataManager::GetInstance().onBought.Add({this, &LevelStartWindow::Refresh});
}

void LevelStartWindow::ResetBoosters() {
    for (std::size_t i = 0; i < mPropList.size(); ++i) mPropList[i]->Reset(StartBoosterKinds[i]);
}

void LevelStartWindow::Refresh() {
    for (StartBoosterSlot* slot : mPropList) slot->Refresh();
}

bool LevelStartWindow::IsVideoReady() { return NativeBridge::IsRewardedVideoReady(TryAgainVideo); }

void LevelStartWindow::SendEvent(std::string_view event) const {
    NativeBridge::SetAdjustEvent(fmt::format("{}_{}", mRole, event));
}

bool LevelStartWindow::HasLife() {
    PlayerDataManager& players = PlayerDataManager::GetInstance();
    return players.HasInfiniteLives() || players.GetPlayerData().Live > 0;
}

void LevelStartWindow::OnPlayButton() {
    if (HasLife()) Play();
    else PanelHelper::Open("BuyLiveWindow");
}

void LevelStartWindow::OnVideoButton() {
    if (!HasLife()) return PanelHelper::Open("BuyLiveWindow");
    SendEvent("video_clicked");
    GameInterfaceManager::GetInstance().PlayVideo(mVideo, TryAgainVideo);
}

void LevelStartWindow::Start(bool withPrize) {
    std::vector<StartBoosterInfo>& boosters = CurrentLevel::mStartBoosters;
    boosters.clear();
    for (const StartBoosterSlot* slot : mPropList)
        if (slot->IsSelected()) boosters.push_back({slot->GetBooster()});
    if (withPrize) AddVideoPrize();
    StartLevel();
}
