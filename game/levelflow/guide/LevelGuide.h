// Chooses the tutorial that a level opens, and the cells that it is about.
#pragma once

#include "game/board/records/LevelFileCell.h"

#include <vector>

namespace LevelGuide {

void SetGuideCells(const std::vector<LevelFileCell>& cells); // when a level is loaded
bool WillTeach();                                            // whether the level that starts has one
bool HasLesson(int level); // of the map, by its index: then its guide file isn't shown
void ShowLevelGuide();     // when it has started
void GuideNext();          // after each tap that counted

} // namespace LevelGuide
