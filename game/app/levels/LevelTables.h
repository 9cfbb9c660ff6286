// Reads two tables beside the level files: which levels have easier variants, and which are hard. The level tools have
// their own copies.
#pragma once

#include "game/app/levels/LevelInfo.h"

#include <vector>

namespace LevelTables {

void ReadVariants(std::vector<LevelInfo>& levels);
void ReadHardness(std::vector<LevelInfo>& levels);

// For the level tools
bool WriteHardness(const std::vector<LevelInfo>& levels);
void CheckFiles(const std::vector<LevelInfo>& levels); // names each level file that is missing

} // namespace LevelTables
