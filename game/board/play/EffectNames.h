// The names of effects that exist once for each colour.
#pragma once

#include "game/board/records/ItemTypes.h"

#include <string>
#include <string_view>

// In a name * at its end stands for the colour or None, and + for a real colour: without one, there is no effect.
std::string GetEffectName(std::string_view pattern, EColorType color);
