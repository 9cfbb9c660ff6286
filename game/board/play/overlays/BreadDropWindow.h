// Bread machines throw their breads when the board is at rest, each onto a cube.
#pragma once

#include "game/board/play/overlays/BoardOverlay.h"

class BreadDropWindow : public OverlayOf<BreadDropWindow> {
public:
    void QueueBread(Vec2 from, int machineIndex);
    bool HasPendingBread(int machineIndex) const;
    bool HasAnyPendingBread() const { return !mPending.empty(); }
    void Clear() override;

private:
    struct Bread {
        Vec2 from;
        int machineIndex;
    };

    void OnLateUpdate() override;
    void Land(CellPos cell) override;
    void Drop(const Bread& bread, CellPos cell);

    std::vector<Bread> mPending;
};
