#include "game/platform/PurchaseContext.h"

#include "game/app/GameConfigManager.h"
#include "game/app/GameLog.h"
#include "game/app/Only.h"
#include "game/app/levels/CurrentLevel.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/loading/LevelManager.h"
#include "game/app/player/AppOpenCountManager.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/platform/strategy/FeatureAndStrategyManager.h"

PurchaseContext& PurchaseContext::GetInstance() { return Only<PurchaseContext>(); }

static int Ask(int (FeatureAndStrategyManager::*question)() const) {
    const FeatureAndStrategyManager* const player = FeatureAndStrategyManager::GetInstance();
    return player ? (player->*question)() : 0;
}

std::string PurchaseContext::BuildContext() const {
    PlayerDataManager& players = PlayerDataManager::GetInstance();
    const PlayerData& player = players.GetPlayerData();
    const bool isOnMap = LevelManager::GetToScene() == SceneType::level_Main;
    const LevelInfo* const level = isOnMap ? nullptr : CurrentLevel::mLevelInfo;

    const int levelNumber = isOnMap ? GetReachedLevel() : level ? level->mIndex + 1 : 0;
    const int lives = players.HasInfiniteLives() ? 99 : player.Live;
    const std::string source = !mSourceTag.empty() ? mSourceTag : isOnMap ? "L" : "G";
    const std::string context = fmt::format(
        "{},{},{},{},{},{},{},{},{},{},{},{}", GameConfigManager::GetInstance().GetConfigType(), levelNumber,
        int(player.Gold), lives, AppOpenCountManager::GetInstance().GetOpenCount(),
        Ask(&FeatureAndStrategyManager::GetTotalOpenCount), Ask(&FeatureAndStrategyManager::GetTotalDays),
        Ask(&FeatureAndStrategyManager::GetTodayPlayMinutes), Ask(&FeatureAndStrategyManager::GetTodayPassLevelCount),
        Ask(&FeatureAndStrategyManager::GetPayCount), level ? level->mFailCount : 0, source);
    GameLog::Log("仅在编辑器上输出，购买商品：{}", context);
    return context;
}
