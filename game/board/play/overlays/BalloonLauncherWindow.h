// Balloons float from their launcher to a cube and take its place.
#pragma once

#include "game/board/play/overlays/BoardOverlay.h"
#include "game/board/records/ItemTypes.h"

class BalloonLauncherWindow : public OverlayOf<BalloonLauncherWindow> {
public:
    void LaunchBalloon(Vec2 from, EDir side, int spread);

private:
    void Land(CellPos cell) override;
};
