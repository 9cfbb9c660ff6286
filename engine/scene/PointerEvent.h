// Tells an object what a finger or the mouse does to it.
#pragma once

#include "engine/base/Geometry.h"

enum class PointerKind { Press, Release, Click, BeginDrag, Drag, EndDrag, Lift, Scroll };

struct PointerEvent {
    PointerKind kind;
    Vec2 position; // on the canvas: Object::FromCanvas gives the point in an object's own space
    Vec2 delta;    // since the last event; at BeginDrag, since the press; at Scroll, how far the content moves
};
