// The road of the map.
#include "tests/map/SoundMap.h"

TEST(RoadStrip, LeadsThroughAllLevelsInEvenSteps) { ExpectRoadsRun(MapBlocks::GetInstance()); }
