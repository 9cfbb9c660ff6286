// One icon on its way to a counter.
#pragma once

#include "engine/Geometry.h"
#include "game/board/play/overlays/CollectIconMap.h"

struct ItemCollectInfo {
    CollectIconKind mIconKind = CollectIconKind::none;
    int mTargetSlot = 0; // the goal, and its counter on the display
    Vec2 mWorldPosition; // where the piece was
};
