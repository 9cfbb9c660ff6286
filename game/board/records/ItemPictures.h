// Finds the pictures of goals and boosters outside the board.
#pragma once

#include "engine/base/Geometry.h"
#include "game/board/records/LevelTarget.h"

#include <string>

// The icon of a goal, "" for kinds that can't be one. The colour autoMax stands for any.
std::string GetTargetSpriteName(EItemType kind, EColorType color);

// The same, but it looks no stronger than the pieces that the level has.
std::string GetTargetPicture(const LevelTarget& target);

Color GetColorOfType(EColorType color); // white for what is no colour of a cube
