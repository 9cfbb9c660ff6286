#include "game/levelflow/play/GamePlayLoaded.h"

#include "engine/base/Random.h"
#include "game/app/GameLog.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/sound/AudioManager.h"
#include "game/app/widgets/FPSManager.h"
#include "game/app/windows/PanelHelper.h"
#include "game/board/GamePlay.h"

#include <fmt/format.h>

#include <algorithm>

COMPONENT(GamePlayLoaded);
COMPONENT(GamePlay);

void GamePlayLoaded::OnStarted() {
    ProgressManager& progress = ProgressManager::GetInstance();
    if (!GamePlay::mLevelInfo) // opened without a choice, as developers do
        GamePlay::mLevelInfo =
            progress.GetLevel(std::clamp(progress.mCurrentLevel, 0, ProgressManager::LevelCount - 1));
    if (GamePlay::mLevelInfo) GamePlay::GetInstance()->StartLevel(false);
    if (FPSManager::GetInstance().IsShowFps()) PanelHelper::Open("FPSWindow");
    PanelHelper::Open("AchievementTipWindow");
}

Routine GamePlayLoaded::PlayLevelMusic() {
    co_await Seconds(3.3f);
    const int drawn = LookRandom().Range(1, 6);
    const bool isTimed = GamePlay::IsLevelKind(LevelKind::time_limited_level),
               isEarly = GamePlay::mLevelInfo->mIndex < 10;
    const std::string name = isTimed ? "music_gaming_time_limit" : fmt::format("music_gaming_{}", isEarly ? 1 : drawn);
    GameLog::Log("仅在编辑器上输出，游戏中背景音乐：{}", name);
    AudioManager::PlayMusic(name, true);
}
