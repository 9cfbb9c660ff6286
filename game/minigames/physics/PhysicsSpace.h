// A space in which things fall, touch and lie in each other's way. It stands on the object that holds a story's world;
// each Collider below takes part while it is shown. Lengths are units of that world.
//
// What falls is moved in the late update, after all tweens. Things that have touched are told then, too.
#pragma once

#include "engine/base/Geometry.h"
#include "engine/scene/Component.h"

#include <memory>
#include <vector>

class Collider;
struct PhysicsWorld;

class PhysicsSpace : public Component {
public:
    PhysicsSpace();

    // The nearest one above, which every collider has.
    static PhysicsSpace& Above(const Object& object);
    // The way from an object's own space to that of the world, and the place where the object is there.
    static Transform GetTransform(const Object& object);
    static Vec2 GetPosition(const Object& object) { return GetTransform(object).origin; }

    std::vector<Collider*> FindOnLine(Vec2 from, Vec2 to) const;
    std::vector<Collider*> FindAround(Vec2 point, float radius) const; // the nearest first

private:
    friend class Collider;

    void OnLateUpdate() override;
    void TellOfTouches() const;

    std::shared_ptr<PhysicsWorld> mWorld; // colliders may outlive this by a moment
};
