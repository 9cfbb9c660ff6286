#include "game/levelflow/gold/GoldLevelReplayWindow.h"

#include "game/app/levels/CurrentLevel.h"
#include "game/app/loading/LevelManager.h"
#include "game/app/widgets/PointerListener.h"
#include "game/levelflow/start/MissionTargetWindow.h"

COMPONENT(GoldLevelReplayWindow);

void GoldLevelReplayWindow::OnStarted() {
    OnClick(mButtonReplay, {this, &GoldLevelReplayWindow::PlayAgain});
    for (Object* button : mButtonClose) OnClick(button, {this, &GoldLevelReplayWindow::LeaveToMap});
}

void GoldLevelReplayWindow::PlayAgain() {
    Close();
    CurrentLevel::mStartBoosters.clear();
    MissionTargetWindow::RestartLevel(*CurrentLevel::mLevelInfo);
}

void GoldLevelReplayWindow::LeaveToMap() {
    Close();
    LevelManager::SwitchScene(SceneType::level_GamePlay, SceneType::level_Main);
}
