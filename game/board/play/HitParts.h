// Hits pieces of several parts, such as pins, cans or colours. A hit takes parts away, and each of them counts by
// itself.
#pragma once

#include "game/board/records/ItemTypes.h"

#include <optional>

class GamePlay;
struct ItemData;

struct Hit {
    int strength = 1;
    EColorType color = EColorType::none; // of the cube beside it
    std::optional<EDir> from;            // the side of that cube; none for a direct hit

    bool IsFromSide() const { return from.has_value(); }
};

// False when the piece has nothing that this hit could take: then it isn't hit at all.
bool HitParts(GamePlay& game, ItemData& item, const Hit& hit);
