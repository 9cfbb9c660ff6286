#include "game/platform/strategy/FeatureStrategyDataManager.h"

#include "game/app/GameLog.h"
#include "game/app/Only.h"
#include "game/platform/strategy/RemoteTable.h"
#include "game/platform/strategy/StrategyTablesJson.h"

FeatureStrategyDataManager& FeatureStrategyDataManager::GetInstance() { return Only<FeatureStrategyDataManager>(); }

void FeatureStrategyDataManager::LoadStrategyData() {
    ReadRemoteTable("策略数据管理", "user_source", "KeyFeatureStrategyData_FeatureStrategyDataManager",
                    "platform/FeatureAndStrategy/user_source.json", mData);
    GameLog::Log("there are rules for {} sources of players", mData.size());
}
