#include "game/levelflow/end/ReplayWindow.h"

#include "game/app/levels/CurrentLevel.h"

COMPONENT(ReplayWindow);

void ReplayWindow::OnCreated() {
    Dialog::OnCreated();
    sInstance = this;
}

void ReplayWindow::Refresh() {
    RetryWindow::Refresh();
    const int stars = CurrentLevel::mLevelInfo ? CurrentLevel::mLevelInfo->mStars : 0;
    for (int i = 0; i < int(mStarList.size()); ++i) mStarList[std::size_t(i)]->SetActive(i < stars);
    mGoals->Refresh();
}

// In this window, statistics count the tap also when the player has no life.
void ReplayWindow::OnVideoButton() {
    if (!HasLife()) SendEvent("video_clicked");
    RetryWindow::OnVideoButton();
}
