// Removed cubes fly as charges to the big rocket of their colour.
#pragma once

#include "game/board/play/overlays/BoardOverlay.h"
#include "game/board/play/overlays/RocketPowerCollectInfo.h"

class BigRocketPowerCollectWindow : public OverlayOf<BigRocketPowerCollectWindow> {
public:
    void Enqueue(const RocketPowerCollectInfo& info);
};
