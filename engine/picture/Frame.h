// Draws everything that is shown.
//
//     world.SetCanvasSize(GetCanvasSize(width, height));
//     DrawFrame(world.GetRoot(), width, height);
#pragma once

#include "engine/base/Geometry.h"

struct Pixels;
class Object;

inline constexpr Vec2 SmallestCanvas{720, 1280};

// For a screen of so many pixels: at least as large as the smallest, and of the screen's shape.
Vec2 GetCanvasSize(int width, int height);

// Draws with the current renderer, which then has the picture ready to be presented or read.
void DrawFrame(const Object& root, int width, int height);

// A picture of this object alone, with a pixel for each canvas unit, or fewer if the last frame had fewer. It is empty
// before the first frame.
Pixels TakePicture(Object& object);
