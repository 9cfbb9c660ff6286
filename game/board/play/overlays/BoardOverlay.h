// What flies above the board: seven overlays, opened with the scene and in the order of their late steps. A flying
// thing is an object below its overlay. All of them fly in one fixed space, whatever the screen, so that a flight takes
// the same time everywhere; looks may draw it elsewhere, but arrive in that time.
#pragma once

#include "engine/Object.h"
#include "engine/Ref.h"
#include "game/board/CellPos.h"

#include <vector>

class BoardOverlay : public Component {
public:
    virtual bool IsBusy() const { return mFlying > 0; }
    int GetFlyingCount() const { return mFlying; }
    virtual void Clear(); // nothing flies any more, and nothing is aimed at

    // 100 units to a board unit, with the board's middle a little below (0, 0). The four counters have fixed places.
    static Vec2 ToFlightSpace(Vec2 boardPoint);
    static Vec2 GetCounterPoint(int targetSlot);

protected:
    int mFlying = 0;
    std::vector<CellPos> mTargets; // cells that something flies to; one may be there twice
};

template <class Class>
class OverlayOf : public BoardOverlay {
public:
    static Class* GetInstance() { return sInstance; } // while the board's scene lives
    static bool IsAnyBusy() { return sInstance && sInstance->IsBusy(); }

protected:
    void OnCreated() override { sInstance = static_cast<Class*>(this); }

private:
    static inline Ref<Class> sInstance;
};
