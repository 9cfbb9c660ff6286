// The road of the map.
#include "tests/map/ExpectMap.h"

TEST(RoadStrip, LeadsThroughAllLevelsInEvenSteps) { ExpectRoadsRun(MapBlocks::GetInstance()); }
