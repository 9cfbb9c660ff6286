// Says how an object and all below it are drawn. For each frame, the components of an object add what they know
// (Component::AddLook), and its children begin with the result.
#pragma once

#include "engine/base/Geometry.h"
#include "engine/render/Renderer.h"

#include <vector>

class Canvas;
class Drawable;
class Mask;

struct Look {
    std::vector<const Drawable*>& drawables; // of the object alone

    Transform toFrame{}; // from the object's own space to pixels of the frame
    float alpha = 1, depth = 0;
    PixelRect scissor{}; // nothing is seen outside

    const Canvas* canvas = nullptr; // these two, too, are of the object alone
    const Mask* mask = nullptr;

    void Clip(const Rect& rect); // in the object's own space; one that is turned clips by the box around it
};
