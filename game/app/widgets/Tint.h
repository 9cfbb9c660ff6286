// Sets colours and sorting orders for a whole tree of objects, hidden ones included.
#pragma once

#include "engine/base/Geometry.h"

class Object;

namespace CommonHelper {

// The colour by which tutorials dim all that they don't explain.
inline constexpr Color DimColor{0.4f, 0.4f, 0.4f, 1};

constexpr Color ColorFromRgb(int r, int g, int b) { return {float(r) / 255, float(g) / 255, float(b) / 255, 1}; }

void SetSortingOrder(Object* object, int order);
void SetSpriteColor(Object* object, Color color); // its alpha too

// Pictures and texts keep their alpha. The labels of the level display return to their own colours, darker when dimmed.
void TintHierarchy(Object* object, Color color);

} // namespace CommonHelper
