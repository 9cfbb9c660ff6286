// Reads the tables of rules. It has a header of its own because few files need it, and it takes long to compile.
#pragma once

#include "game/platform/strategy/StrategyTables.h"

#include <nlohmann/json.hpp>

NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(FeatureMo, id, featureType, min, max)
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(StrategiesMo, id, require, strategies_id_list, adjust)
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(FeatureStrategyInfo, key_word, featureInfo, strategiesInfo)
