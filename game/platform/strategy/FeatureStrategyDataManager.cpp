// One table.
#include "game/platform/strategy/FeatureStrategyDataManager.h"

#include "game/platform/strategy/RemoteTable.h"
#include "game/platform/strategy/StrategyTablesJson.h"

FeatureStrategyDataManager& FeatureStrategyDataManager::GetInstance() {
    static FeatureStrategyDataManager manager;
    return manager;
}

void FeatureStrategyDataManager::LoadStrategyData() {
    ReadRemoteTable("user_source", "KeyFeatureStrategyData_FeatureStrategyDataManager",
                    "platform/FeatureAndStrategy/user_source.json", mData);
}
