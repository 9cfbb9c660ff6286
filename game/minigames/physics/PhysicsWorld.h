// What colliders and their space share with the physics library.
#pragma once

#include "game/minigames/physics/Collider.h"

#include <chipmunk/chipmunk.h>

#include <vector>

struct PhysicsWorld {
    struct Touch {
        Ref<Collider> one, other;
        bool begins;
    };

    PhysicsWorld();
    PhysicsWorld(const PhysicsWorld&) = delete;
    PhysicsWorld& operator=(const PhysicsWorld&) = delete;
    ~PhysicsWorld() { cpSpaceFree(space); }

    cpSpace* const space = MakeSpace();
    static cpSpace* MakeSpace();
    std::vector<Touch> touches;       // since the last step
    std::vector<Collider*> colliders; // in the order in which they came
};

inline Collider* GetCollider(const cpShape* shape) { return static_cast<Collider*>(cpShapeGetUserData(shape)); }
inline cpVect ToPhysics(Vec2 point) { return {double(point.x), double(point.y)}; }
inline Vec2 FromPhysics(cpVect point) { return {float(point.x), float(point.y)}; }
