// The three rockets of a box look for what the level still needs.
#pragma once

#include "game/board/play/overlays/BoardOverlay.h"

class RocketBoxWindow : public OverlayOf<RocketBoxWindow> {
public:
    void LaunchRockets(const std::vector<Vec2>& points);
};
