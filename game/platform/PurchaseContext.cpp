// The twelve facts.
#include "game/platform/PurchaseContext.h"

#include "engine/DateTime.h"
#include "engine/Log.h"
#include "game/app/AppOpenCountManager.h"
#include "game/app/CurrentLevel.h"
#include "game/app/GameConfigManager.h"
#include "game/app/LevelManager.h"
#include "game/app/Named.h"
#include "game/app/Only.h"
#include "game/app/PlayerDataManager.h"
#include "game/app/ProgressManager.h"

PurchaseContext& PurchaseContext::GetInstance() { return Only<PurchaseContext>(); }

std::string PurchaseContext::BuildContext() const {
    PlayerDataManager& players = PlayerDataManager::GetInstance();
    const PlayerData& player = players.GetPlayerData();
    const bool isOnMap = LevelManager::GetToScene() == SceneType::level_Main;
    const LevelInfo* const level = isOnMap ? nullptr : CurrentLevel::mLevelInfo;

    const int levelNumber = isOnMap ? ProgressManager::GetInstance().mCurrentLevel : level ? level->mIndex + 1 : 0;
    const int lives = players.HasInfiniteLives() ? 99 : player.Live;
    const std::string source = !mSourceTag.empty() ? mSourceTag : isOnMap ? "L" : "G";
    const std::string context = fmt::format(
        "{},{},{},{},{},{},{},{},{},{},{},{}", GameConfigManager::GetInstance().GetConfigType(), levelNumber,
        int(player.Gold), lives, AppOpenCountManager::GetInstance().GetOpenCount(),
        Ask<int>("FeatureAndStrategyManager.GetTotalOpenCount"), Ask<int>("FeatureAndStrategyManager.GetTotalDays"),
        Ask<int>("FeatureAndStrategyManager.GetTodayPlayMinutes"),
        Ask<int>("FeatureAndStrategyManager.GetTodayPassLevelCount"), Ask<int>("FeatureAndStrategyManager.GetPayCount"),
        level ? level->mFailCount : 0, source);
    LogInfo("purchase with context {}", context);
    return context;
}
