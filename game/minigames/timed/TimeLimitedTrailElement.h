// What was collected, on its way to the bar: straight, fast at first.
#pragma once

#include "engine/Component.h"
#include "engine/Geometry.h"
#include "game/board/play/overlays/ItemCollectInfo.h"

class TimeLimitedTrailElement : public Component {
public:
    void Launch(const ItemCollectInfo& info, Vec2 end);
};
