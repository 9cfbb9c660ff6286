// Its steering.
#include "game/board/play/overlays/RocketBoxMissileObj.h"

#include "engine/Object.h"
#include "game/board/play/overlays/RocketBoxWindow.h"

#include <algorithm>
#include <cmath>
#include <numbers>

static constexpr float tick = 1 / 60.f;
static constexpr float pi = std::numbers::pi_v<float>;

void RocketBoxMissileObj::Launch(Vec2 way) {
    mAngle = std::atan2(way.y, way.x);
    CallLater(0.3f, {this, &RocketBoxMissileObj::FindTarget});
}

void RocketBoxMissileObj::FindTarget() {
    RocketBoxWindow* const overlay = RocketBoxWindow::GetInstance();
    mTarget = overlay->PickTarget();
    if (mTarget) return;
    overlay->OnNoTarget();
    GetObject().Destroy();
}

void RocketBoxMissileObj::OnUpdate() {
    Object& object = GetObject();
    mSpeed = std::min(mSpeed + 2000 * tick, 1000.0f);
    const Vec2 target = mTarget ? BoardOverlay::ToFlightSpace(mTarget->mPosition) : Vec2();
    if (mTarget) SteerTo(target);
    object.rotation = mAngle * 180 / pi - 90;

    // In small steps, or it would fly past.
    const Vec2 step = Vec2{std::cos(mAngle), std::sin(mAngle)} * (mSpeed * tick / 20);
    for (int i = 0; i < 20; ++i) {
        object.position += step;
        if (!mTarget || (target - object.position).Length() >= 10) continue;
        RocketBoxWindow::GetInstance()->OnRocketHit(*mTarget);
        return object.Destroy();
    }
}

// The nearer it is, the more it turns.
void RocketBoxMissileObj::SteerTo(Vec2 target) {
    const Vec2 way = target - GetObject().position;
    const float turn = std::remainder(std::atan2(way.y, way.x) - mAngle, 2 * pi);
    mAngle += turn * std::min(1.0f, 50 / std::max(way.Length(), 1.0f));
}
