// Bubbles fly to cubes and cover them: from cannons, containers and burst bubble boxes.
#pragma once

#include "game/board/play/overlays/BoardOverlay.h"
#include "game/board/records/ItemTypes.h"

class BubbleCannonWindow : public OverlayOf<BubbleCannonWindow> {
public:
    void LaunchBubble(Vec2 from, EDir side, int shot);
    void ReleaseBubble(Vec2 from);                                     // from a container
    void LaunchMissiles(const std::vector<CellPos>& cells, Vec2 from); // from a box: these don't count as flying
    bool IsBusy() const override { return false; }                     // the end of a level doesn't wait for them

private:
    void Land(CellPos cell) override;
    void PopOut(Vec2 from, Vec2 hop);
    void FlyOn(Object& bubble);
    std::optional<CellPos> PickTarget();
};
