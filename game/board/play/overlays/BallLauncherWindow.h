// Balls fly from a broken basket to cubes and take their places.
#pragma once

#include "game/board/play/overlays/BoardOverlay.h"

class BallLauncherWindow : public OverlayOf<BallLauncherWindow> {
public:
    void LaunchBall(Vec2 from);

private:
    void Land(CellPos cell) override;
};
