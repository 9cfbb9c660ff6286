#include "game/levelflow/end/RetryWindow.h"

#include "game/app/levels/CurrentLevel.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/loading/LevelManager.h"
#include "game/app/widgets/PointerListener.h"
#include "game/levelflow/start/MissionTargetWindow.h"

static constexpr int videoLevel = 30; // from this level index on a video may help

void RetryWindow::OnStarted() {
    LevelStartWindow::OnStarted();
    for (Object* button : mButtonClose) OnClick(button, {this, &RetryWindow::LeaveToMap});
}

void RetryWindow::OnShown() {
    Dialog::OnShown();
    SendEvent("shown");
    ResetBoosters();
    Refresh();
}

bool RetryWindow::CanOfferVideo() { return GetReachedLevel() >= videoLevel && IsVideoReady(); }

void RetryWindow::Refresh() {
    LevelStartWindow::Refresh();
    if (CurrentLevel::mLevelInfo) mLevelTitle->Show(*CurrentLevel::mLevelInfo);
    const bool hasVideo = CanOfferVideo();
    mButtonAds->SetActive(hasVideo);
    if (hasVideo && GetObject().IsShown()) SendEvent("video_offered"); // it hears of purchases while hidden, too
}

void RetryWindow::StartLevel() {
    Close();
    MissionTargetWindow::RestartLevel(*CurrentLevel::mLevelInfo);
}

void RetryWindow::LeaveToMap() {
    Close();
    LevelManager::SwitchScene(SceneType::level_GamePlay, SceneType::level_Main);
}
