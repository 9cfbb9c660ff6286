#include "game/minigames/sticks/TurningStick.h"

#include "game/minigames/physics/PhysicsSpace.h"

#include <cmath>
#include <numbers>

static constexpr float turnSpeed = 240; // degrees a second

bool TurningStick::IsAtTarget1() const {
    const Transform parent = PhysicsSpace::GetTransform(*GetObject().GetParent());
    const Vec2 end = PhysicsSpace::GetPosition(*mEnd);
    return (parent * *mTargetPos_1 - end).Length() < (parent * *mTargetPos_2 - end).Length();
}

Vec2 TurningStick::GetEndWay() const {
    return IsAtTarget1() ? GetDirection(mTargetPos_1, mTargetPos_2) : GetDirection(mTargetPos_2, mTargetPos_1);
}

float TurningStick::GetRotationTo(Vec2 place) const {
    const Vec2 aim = GetDirection(GetObject().position, place);
    return -std::atan2(aim.x, aim.y) * 180 / std::numbers::pi_v<float>;
}

void TurningStick::PointAt(Vec2 place) { GetObject().rotation = GetRotationTo(place); }

void TurningStick::TurnToOther() {
    Object& object = GetObject();
    const float way =
        std::remainder(GetRotationTo(IsAtTarget1() ? mTargetPos_2 : mTargetPos_1) - object.rotation, 360.f);
    BeginMove();
    RotateTo(&object, object.rotation + way, std::abs(way) / turnSpeed, Ease::OutSine)
        .Then({this, &TurningStick::EndMove});
}
