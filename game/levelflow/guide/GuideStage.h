// The board and its display while something is taught: all is dimmed and deaf, but for what the lesson is about.
#pragma once

#include "game/board/CellPos.h"

namespace GuideStage {

void Dim(float part);                            // of the way to darkness; no cell takes taps
void Light(CellPos cell, bool takesTaps = true); // with what lies on it and covers it
void Restore(bool takesTaps = true);

} // namespace GuideStage
