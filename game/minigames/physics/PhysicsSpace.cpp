#include "game/minigames/physics/PhysicsSpace.h"

#include "engine/scene/Object.h"
#include "engine/scene/Template.h"
#include "game/minigames/physics/PhysicsWorld.h"

#include <fcntl.h>
#include <unistd.h>

#include <algorithm>
#include <cstdio>

COMPONENT(PhysicsSpace);

// Things may not be added or removed while the library works, so touches are only noted.
static void Note(cpArbiter* pair, void* world, bool begins) {
    CP_ARBITER_GET_SHAPES(pair, one, other);
    static_cast<PhysicsWorld*>(world)->touches.push_back({GetCollider(one), GetCollider(other), begins});
}

// The library greets on the standard output, which belongs to scripts and tests.
cpSpace* PhysicsWorld::MakeSpace() {
    std::fflush(stdout);
    const int output = dup(STDOUT_FILENO), nowhere = open("/dev/null", O_WRONLY);
    dup2(nowhere, STDOUT_FILENO);
    cpSpace* const made = cpSpaceNew();
    std::fflush(stdout);
    dup2(output, STDOUT_FILENO);
    close(output);
    close(nowhere);
    return made;
}

PhysicsWorld::PhysicsWorld() {
    cpSpaceSetGravity(space, {0, -20});
    cpSpaceSetIterations(space, 20);
    cpSpaceSetCollisionSlop(space, 0.005);
    cpCollisionHandler* const handler = cpSpaceAddDefaultCollisionHandler(space);
    handler->userData = this;
    handler->beginFunc = [](cpArbiter* pair, cpSpace*, void* world) -> cpBool {
        return Note(pair, world, true), cpTrue;
    };
    handler->separateFunc = [](cpArbiter* pair, cpSpace*, void* world) { Note(pair, world, false); };
}

PhysicsSpace::PhysicsSpace() : mWorld(std::make_shared<PhysicsWorld>()) {}

PhysicsSpace& PhysicsSpace::Above(const Object& object) { return *object.GetAbove<PhysicsSpace>(); }

Transform PhysicsSpace::GetTransform(const Object& object) {
    if (object.Get<PhysicsSpace>()) return {};
    return GetTransform(*object.GetParent()) * object.GetTransform();
}

void PhysicsSpace::OnLateUpdate() {
    for (const Collider* const collider : mWorld->colliders)
        if (!collider->mFalls) collider->MoveBody();
    cpSpaceStep(mWorld->space, 1 / 60.0);
    for (const Collider* const collider : mWorld->colliders)
        if (collider->mFalls) collider->MoveObject();
    TellOfTouches();
}

static void Tell(const PhysicsWorld::Touch& touch, Collider* one, Collider* other) {
    const bool isTrigger = one->IsTrigger() || other->IsTrigger();
    for (const auto& component : one->GetObject().GetComponents()) {
        auto* const touching = dynamic_cast<Touching*>(component.get());
        if (!touching || !touch.one || !touch.other) continue;
        if (touch.begins) touching->OnTouched(*other, isTrigger);
        else touching->OnParted(*other);
    }
}

// An object that has just been hidden touches nothing any more, but its earlier touches may still end.
void PhysicsSpace::TellOfTouches() const {
    for (const PhysicsWorld::Touch& touch : std::exchange(mWorld->touches, {})) {
        const auto isOver = [&] {
            return !touch.one || !touch.other ||
                   (touch.begins && (!touch.one->GetObject().IsShown() || !touch.other->GetObject().IsShown()));
        };
        if (!isOver()) Tell(touch, touch.one, touch.other);
        if (!isOver()) Tell(touch, touch.other, touch.one);
    }
}

std::vector<Collider*> PhysicsSpace::FindOnLine(Vec2 from, Vec2 to) const {
    std::vector<Collider*> found;
    const auto add = [](cpShape* shape, cpVect, cpVect, cpFloat, void* list) {
        static_cast<std::vector<Collider*>*>(list)->push_back(GetCollider(shape));
    };
    cpSpaceSegmentQuery(mWorld->space, ToPhysics(from), ToPhysics(to), 0, CP_SHAPE_FILTER_ALL, add, &found);
    return found;
}

std::vector<Collider*> PhysicsSpace::FindAround(Vec2 point, float radius) const {
    std::vector<std::pair<double, Collider*>> found;
    const auto add = [](cpShape* shape, cpVect, cpFloat distance, cpVect, void* list) {
        static_cast<decltype(found)*>(list)->emplace_back(distance, GetCollider(shape));
    };
    cpSpacePointQuery(mWorld->space, ToPhysics(point), radius, CP_SHAPE_FILTER_ALL, add, &found);
    std::ranges::stable_sort(found, {}, &std::pair<double, Collider*>::first);
    std::vector<Collider*> colliders;
    for (const auto& [distance, collider] : found) colliders.push_back(collider);
    return colliders;
}
