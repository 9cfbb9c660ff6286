#include "game/minigames/scene/SmallGameRunningManager.h"

#include "game/app/levels/CurrentLevel.h"
#include "game/app/sound/AudioManager.h"
#include "game/app/widgets/FPSManager.h"
#include "game/app/windows/PanelHelper.h"
#include "game/minigames/SmallGameManager.h"

#include <algorithm>

COMPONENT(SmallGameRunningManager);

void SmallGameRunningManager::OnStarted() {
    CurrentLevel::mLevelInfo = nullptr;
    if (FPSManager::GetInstance().IsShowFps()) PanelHelper::Open("FPSWindow");
    PanelHelper::Open("SmallGameWindow");
    LoadCurrentGame();
}

void SmallGameRunningManager::LoadCurrentGame() {
    mCameraTween = true;
    mBusyCount = 0;
    mIsOver = false;
    const auto id = std::size_t(SmallGameManager::GetInstance().mCurrentId);
    if (id < mGameTemplates.size()) mRunningGame = mGameTemplates[id]->Make(GetObject());
    if (mRunningGame) mRunningGame->SetActive(true);
    AudioManager::PlayMusic(*mMusic, true);
}

void SmallGameRunningManager::Restart() {
    if (mRunningGame) mRunningGame->Destroy();
    LoadCurrentGame();
}

int SmallGameRunningManager::IsBusy() { return !sInstance ? 0 : mCameraTween ? 1 : sInstance->mBusyCount; }

void SmallGameRunningManager::AddBusy() {
    if (sInstance) ++sInstance->mBusyCount;
}

void SmallGameRunningManager::RemoveBusy() {
    if (sInstance) sInstance->mBusyCount = std::max(0, sInstance->mBusyCount - 1);
}

bool SmallGameRunningManager::OpenResult(const char* window) {
    if (sInstance && std::exchange(sInstance->mIsOver, true)) return false;
    PanelHelper::Open(window);
    return true;
}
