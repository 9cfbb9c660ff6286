#include "game/minigames/physics/Collider.h"

#include "engine/scene/Element.h"
#include "engine/scene/Template.h"
#include "game/minigames/physics/PhysicsSpace.h"
#include "game/minigames/physics/PhysicsWorld.h"

COMPONENT(Collider);

static constexpr double friction = 0.3;

void Collider::Read(Element& element) {
    mLayer = element.Choice(
        "layer", {"Ground", "Loose", "Stick", "StickBlock", "SmallGameFail", "SmallGameDog", "SmallGameWater"}, mLayer);
    mRadius = element.Number("radius");
    mIsTrigger = element.Flag("trigger");
    mFalls = element.Flag("falls");
    mTurns = element.Flag("turns", true);
}

void Collider::Join() {
    const PhysicsSpace* const space = GetObject().GetAbove<PhysicsSpace>();
    if (mShape || !space) return; // a piece of a story that is shown alone
    mWorld = space->mWorld;
    const Transform place = PhysicsSpace::GetTransform(GetObject());
    const Vec2 size = GetObject().GetSize() * Vec2{place.xAxis.Length(), place.yAxis.Length()};
    const bool isDisc = mRadius > 0;
    const double moment = !mTurns  ? INFINITY
                          : isDisc ? cpMomentForCircle(1, 0, mRadius, cpvzero)
                                   : cpMomentForBox(1, size.x, size.y);
    mBody = cpSpaceAddBody(mWorld->space, mFalls ? cpBodyNew(1, moment) : cpBodyNewKinematic());
    mShape = cpSpaceAddShape(
        mWorld->space, isDisc ? cpCircleShapeNew(mBody, mRadius, cpvzero) : cpBoxShapeNew(mBody, size.x, size.y, 0));
    cpShapeSetSensor(mShape, mIsTrigger);
    cpShapeSetFriction(mShape, friction);
    cpShapeSetUserData(mShape, this);
    mWorld->colliders.push_back(this);
    MoveBody();
    cpSpaceReindexShapesForBody(mWorld->space, mBody);
}

void Collider::Leave() {
    if (!mShape) return;
    cpSpaceRemoveShape(mWorld->space, mShape);
    cpSpaceRemoveBody(mWorld->space, mBody);
    cpShapeFree(std::exchange(mShape, nullptr));
    cpBodyFree(std::exchange(mBody, nullptr));
    std::erase(mWorld->colliders, this);
    mWorld.reset();
}

void Collider::MoveBody() const {
    const Transform place = PhysicsSpace::GetTransform(GetObject());
    cpBodySetPosition(mBody, ToPhysics(place.origin));
    cpBodySetAngle(mBody, std::atan2(double(place.xAxis.y), double(place.xAxis.x)));
}

void Collider::MoveObject() const {
    const Transform parent = PhysicsSpace::GetTransform(*GetObject().GetParent());
    GetObject().position = parent.Inverse() * FromPhysics(cpBodyGetPosition(mBody));
    GetObject().rotation = float(cpBodyGetAngle(mBody) * 180 / std::numbers::pi);
}
