#include "game/levelflow/gold/GoldLevelEntryWindow.h"

#include "game/app/levels/CurrentLevel.h"
#include "game/app/loading/LevelManager.h"
#include "game/levelflow/gold/GoldProgress.h"

#include <algorithm>

COMPONENT(GoldLevelEntryWindow);

void GoldLevelEntryWindow::SetLevel(LevelInfo& level) {
    EventWindow::SetCallbacks({this, &GoldLevelEntryWindow::StartLevel}, {});
    mLevel = &level;
    Refresh();
}

void GoldLevelEntryWindow::SetCallbacks(Callback<> onPlay, Callback<> onClose) {
    EventWindow::SetCallbacks(std::move(onPlay), std::move(onClose));
    mLevel = nullptr;
    Refresh();
}

void GoldLevelEntryWindow::Refresh() {
    if (mLevel) mTextDesc->Show("{GoldLevelGetCoin}");
    else mTextDesc->Show("{GoldLevelDesc}", "10", std::to_string(std::max(GoldProgress::GetLevelsLeft(), 0)));
}

void GoldLevelEntryWindow::StartLevel() {
    CurrentLevel::mStartBoosters.clear();
    CurrentLevel::mLevelInfo = mLevel;
    LevelManager::SwitchScene(SceneType::level_Main, SceneType::level_GamePlay);
}
