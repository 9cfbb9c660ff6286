// A shape as distances: every pixel tells how far it lies from the shape's edge. From this the renderer draws the shape
// sharp at any size, and with an outline of any width.
#pragma once

#include "engine/base/Geometry.h"
#include "engine/render/Renderer.h"

#include <span>

namespace DistanceField {

// A straight piece of a shape's edge.
struct Edge {
    Vec2 from, to;
};

// How many pixels the distances reach on either side of the edge. An outline can't be wider than that.
inline constexpr float inside = 3, outside = 10;

// The value of pixels on the shape's edge, from 0 to 1, and by how much the next pixel differs.
inline constexpr float edge = outside / (inside + outside), step = 1 / (inside + outside);

// Draws closed polygons, whose points count in pixels from the lower-left corner. The shape may grow by some pixels on
// all sides, which rounds its corners. The distances are in alpha.
Pixels Make(std::span<const Edge> edges, int width, int height, float growth = 0);

} // namespace DistanceField
