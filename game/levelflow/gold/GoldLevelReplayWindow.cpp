#include "game/levelflow/gold/GoldLevelReplayWindow.h"

#include "game/app/levels/CurrentLevel.h"
#include "game/app/loading/LevelManager.h"
#include "game/app/widgets/PointerListener.h"
#include "game/levelflow/start/MissionTargetWindow.h"

COMPONENT(GoldLevelReplayWindow);

static void GoHome() { LevelManager::SwitchScene(SceneType::level_GamePlay, LevelManager::GetWayBack()); }

static void PlayAgain() {
    CurrentLevel::mStartBoosters.clear();
    MissionTargetWindow::RestartLevel(*CurrentLevel::mLevelInfo);
}

void GoldLevelReplayWindow::OnStarted() {
    OnClick(mButtonReplay, {this, [this] {
                                SetOnClosed({this, &PlayAgain});
                                Close();
                            }});
}

void GoldLevelReplayWindow::OnShown() {
    Dialog::OnShown();
    SetOnClosed({this, &GoHome});
}
