// The tables of rules by which strategies are switched on. Their members are named like the JSON keys.
#pragma once

#include <limits>
#include <string>
#include <vector>

// Holds while min <= what is measured < max.
struct FeatureMo {
    int id = 0, featureType = 0;
    double min = std::numeric_limits<double>::max(), max = -std::numeric_limits<double>::max();
};

// Holds while all features of any one group hold.
struct StrategiesMo {
    int id = 0;
    std::vector<std::vector<int>> require;
    std::vector<int> strategies_id_list;
    std::string adjust; // the event that is sent when it begins to hold; or nothing
};

struct FeatureStrategyInfo {
    std::string key_word;
    std::vector<FeatureMo> featureInfo;
    std::vector<StrategiesMo> strategiesInfo;
};
