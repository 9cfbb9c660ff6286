// An icon that flies to a counter: what it shows, where it starts, and for which goal.
#pragma once

#include "engine/base/Geometry.h"
#include "game/board/play/overlays/CollectIconMap.h"

#include <optional>

struct ItemCollectInfo {
    CollectIconKind mIconKind = CollectIconKind::none;
    int mTargetSlot = 0;                 // the goal, and its counter on the display
    Vec2 mWorldPosition;                 // where the piece was
    std::optional<Vec2> mPartPosition{}; // of the part of it that was taken: there its icon is seen first
};
