// Where players come from, as a table of the platform. It is kept for those who will ask.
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
