// Chooses the tutorial that a level opens, and the cells that it is about.
//
// Everything here is called by the board, by name: SetGuideCells when a level is loaded, ShowLevelGuide when it has
// started, GuideNext after each tap that counted.
#pragma once

#include "game/board/records/LevelFileCell.h"

#include <vector>

namespace LevelGuide {

void SetGuideCells(const std::vector<LevelFileCell>& cells);
bool WillTeach();          // whether the level that starts has one
bool HasLesson(int level); // of the map, by its index: then its guide file isn't shown
void ShowLevelGuide();
void ShowGuideFromFile();
void GuideNext();

} // namespace LevelGuide
