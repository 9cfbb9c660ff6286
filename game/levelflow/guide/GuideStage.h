// Dims the board and its display while something is taught, and lets no taps through, but for what the lesson is about.
#pragma once

#include "game/board/records/CellPos.h"

namespace GuideStage {

void Dim();                                          // no cell takes taps
void Light(CellPos position, bool takesTaps = true); // its piece, with the bubble or cage around it
void Restore(bool takesTaps);

} // namespace GuideStage
