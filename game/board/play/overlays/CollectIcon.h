// Says how the icon of a collected piece looks, and how it flies.
#pragma once

#include "engine/base/Geometry.h"
#include "game/board/play/overlays/CollectIconMap.h"

#include <string>

enum class CollectWay { bow, hop, tumble };

struct CollectIcon {
    std::string picture;
    Vec2 size{76, 76};
    float pop = 1; // how much larger than at the counter it is half-way
    float speed = 1500;
    float spread = 75; // how much deeper the bow of each next one is
    CollectWay way = CollectWay::bow;

    float GetCounterScale() const { return 58 / (size.x > size.y ? size.x : size.y); }
};

const CollectIcon& GetCollectIcon(CollectIconKind kind);
