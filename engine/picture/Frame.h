// The picture of everything that is shown.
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

// By the current renderer, which then has it ready to be presented or read.
void DrawFrame(const Object& root, int width, int height);

// Of this object alone: a pixel for each unit, or fewer where the last frame had less room. None before that frame.
Pixels TakePicture(Object& object);
