// Reads a table of the platform that tells where players come from. Nothing in the game uses it yet.
#pragma once

#include "game/platform/strategy/StrategyTables.h"

class FeatureStrategyDataManager {
public:
    static FeatureStrategyDataManager& GetInstance();

    void LoadStrategyData();
    const std::vector<FeatureStrategyInfo>& GetStrategyData() const { return mData; }

private:
    std::vector<FeatureStrategyInfo> mData;
};
