// Lets things fly above the board. There are seven such overlays, opened with the scene and in the order of their late
// steps. A flying thing is an object below its overlay, and ends with it.
//
// All of them fly in one fixed space, whatever the screen, so that a flight takes the same time everywhere: 100 units
// to a board unit, with the board's middle a little below (0, 0). The overlay's own space is this one, so a flight is
// drawn where it is. Only the counters may lie elsewhere on a screen; icons then fly there in the time that the fixed
// point takes.
#pragma once

#include "engine/base/Ref.h"
#include "engine/scene/Object.h"
#include "engine/scene/Tween.h"
#include "game/board/records/CellPos.h"

#include <optional>
#include <string_view>
#include <vector>

class GamePlay;
struct ItemData;

class BoardOverlay : public Component {
public:
    virtual bool IsBusy() const { return mFlying > 0; }
    int GetFlyingCount() const { return mFlying; }
    virtual void Clear(); // nothing flies any more, and nothing is aimed at

    static Vec2 ToFlightSpace(Vec2 boardPoint);
    static Vec2 ToFlightSpace(CellPos cell); // its centre
    static Vec2 GetCounterPoint(int targetSlot);

protected:
    static GamePlay& Game();
    static Vec2 Jitter(float x, float y); // random, up to so far to each side; it changes how long flights take

    // Makes something that flies, with a picture of its own while there are looks.
    Object& AddFlying(std::string_view picture, Vec2 from, Vec2 size = {76, 76});

    // These fly along a bow that leans to its control point, at an even pace.
    static float GetBowLength(Vec2 from, Vec2 control, Vec2 to) {
        return (control - from).Length() + (to - control).Length();
    }
    static Tween FlyTo(Object& flying, Vec2 control, Vec2 to, float seconds, Ease ease = Ease::Linear);

    // The same to a cell that TakeTarget gave. There the thing ends, and Land does its work.
    void FlyToCell(Object& flying, Vec2 control, CellPos cell, float seconds);
    virtual void Land(CellPos) {}

    // Draws one of these cells that nothing flies to yet, and keeps it for the caller until it is released.
    std::optional<CellPos> TakeTarget(std::vector<CellPos> cells);
    void ReleaseTarget(CellPos cell) { std::erase(mTargets, cell); }
    // Takes one of the free cubes, falling ones too, or else an empty cell.
    std::optional<CellPos> TakeCubeOrGap();
    static std::vector<CellPos> GetCells(const std::vector<ItemData*>& items);

    int mFlying = 0;

private:
    std::vector<CellPos> mTargets; // cells that something flies to
};

template <class Class>
class OverlayOf : public BoardOverlay {
public:
    static Class& GetInstance() { return *sInstance; } // while the board's scene lives

protected:
    void OnCreated() override { sInstance = static_cast<Class*>(this); }

private:
    static inline Ref<Class> sInstance;
};
