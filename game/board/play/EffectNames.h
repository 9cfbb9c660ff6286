// Finds the names of effects that exist once for each colour.
#pragma once

#include "game/board/records/ItemTypes.h"

#include <string>
#include <string_view>

// At the end of a pattern, * stands for the colour or None, and + for a real colour: without one, there is no effect.
std::string GetEffectName(std::string_view pattern, EColorType color);
