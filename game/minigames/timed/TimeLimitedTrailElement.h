// Shows how something that was collected flies to the bar: straight, and fast at first.
#pragma once

#include "engine/base/Geometry.h"
#include "engine/scene/Component.h"
#include "game/board/play/overlays/ItemCollectInfo.h"

class TimeLimitedTrailElement : public Component {
public:
    void Launch(const ItemCollectInfo& info, Vec2 end);
};
