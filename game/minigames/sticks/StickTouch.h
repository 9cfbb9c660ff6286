// Finds the stick under a finger, and tells how the finger moved until it let go. It covers the screen, below the
// buttons.
#pragma once

#include "engine/picture/Camera.h"
#include "engine/scene/Part.h"
#include "game/minigames/physics/PhysicsSpace.h"

class Collider;

class StickTouch : public Component {
protected:
    PART(Camera, mMainCamera);

    virtual void OnPress(Collider* stick, Vec2 point) = 0; // the stick is null beside all of them
    virtual void OnRelease(Vec2 swipe) = 0;                // nothing for a mere tap
    virtual void OnDrag(Vec2) {}                           // to a point of the world

private:
    void OnCreated() override { mSpace = mMainCamera->GetObject().GetAll<PhysicsSpace>().front(); }
    bool OnPointer(const PointerEvent& event) override;

    Ref<PhysicsSpace> mSpace;
    Vec2 mPressScreenPos;
};
