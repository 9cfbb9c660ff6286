// Says which level, and goes there.
#include "game/map/PlayButton.h"

#include "engine/Template.h"
#include "game/app/Label.h"
#include "game/app/LevelManager.h"
#include "game/app/PanelHelper.h"
#include "game/app/PointerListener.h"
#include "game/app/ProgressManager.h"
#include "game/board/GamePlay.h"

#include <fmt/format.h>

#include <algorithm>

static const ComponentType<PlayButton> type("PlayButton");

static int GetLevel() { return std::min(ProgressManager::GetInstance().mCurrentLevel, ProgressManager::LevelCount - 1); }

void PlayButton::OnStarted() {
    Label::On(&GetObject()).Show(fmt::format("{{Level}} {}", GetLevel() + 1));
    OnClick(&GetObject(), {this, &PlayButton::Play});
    PanelHelper::GetInstance()->onEscape = {this, [] { PanelHelper::Open("ExitConfirmWindow"); }};
}

void PlayButton::Play() {
    GamePlay::mLevelInfo = ProgressManager::GetInstance().GetLevel(GetLevel());
    LevelManager::SwitchScene(SceneType::level_Main, SceneType::level_GamePlay);
}
