// Turns the editor's level and guide files into those of four other games that play the same levels.
#pragma once

#include <string>
#include <vector>

struct Conversion {
    int listed = 0;                  // files that there are
    std::vector<std::string> faults; // "qv_level_0012: …", for each that wasn't converted
};

Conversion LevelConvertToVkr();
Conversion LevelConvertToWq();
Conversion LevelConvertToWanderlore(); // big bears become a goal of their own
Conversion LevelConvertToZpx();        // veiled
Conversion GuideConvertToZpx();
