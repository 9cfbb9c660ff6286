// The rules that come from outside; the members are named like their JSON keys.
#pragma once

#include <nlohmann/json.hpp>

#include <limits>
#include <string>
#include <vector>

// Holds while min <= what is measured < max.
struct FeatureMo {
    int id = 0, featureType = 0;
    double min = std::numeric_limits<double>::max(), max = -std::numeric_limits<double>::max();

    NLOHMANN_DEFINE_TYPE_INTRUSIVE_WITH_DEFAULT(FeatureMo, id, featureType, min, max)
};

// Holds while all features of any one group hold.
struct StrategiesMo {
    int id = 0;
    std::vector<std::vector<int>> require;
    std::vector<int> strategies_id_list;
    std::string adjust; // the event that is sent when it begins to hold; or nothing

    NLOHMANN_DEFINE_TYPE_INTRUSIVE_WITH_DEFAULT(StrategiesMo, id, require, strategies_id_list, adjust)
};

struct FeatureStrategyInfo {
    std::string key_word;
    std::vector<FeatureMo> featureInfo;
    std::vector<StrategiesMo> strategiesInfo;

    NLOHMANN_DEFINE_TYPE_INTRUSIVE_WITH_DEFAULT(FeatureStrategyInfo, key_word, featureInfo, strategiesInfo)
};
