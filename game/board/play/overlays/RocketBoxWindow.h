// The three rockets of a box look for what the level still needs.
#pragma once

#include "game/board/play/overlays/BoardOverlay.h"
#include "game/board/play/overlays/TargetPicker.h"

class RocketBoxWindow : public OverlayOf<RocketBoxWindow> {
public:
    void LaunchRockets(const std::vector<Vec2>& points);

    // For the rockets
    std::optional<PickedTarget> PickTarget();
    void OnNoTarget() { --mFlying; }
    void OnRocketHit(const PickedTarget& target);
};
