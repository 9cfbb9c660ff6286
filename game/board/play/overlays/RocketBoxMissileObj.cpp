/*
 * Flies one rocket from its start until it hits. Launch sets the heading and must come first,
 * since it also schedules the search for a target. For 0.3 seconds OnUpdate flies the rocket
 * straight on; then FindTarget asks RocketBoxWindow for a target, and each update steers towards
 * it. A hit is reported to that overlay, after which mHasHit keeps the object still until it is
 * destroyed.
 */
#include "game/board/play/overlays/RocketBoxMissileObj.h"

#include "engine/picture/Image.h"
#include "engine/scene/Template.h"
#include "engine/scene/World.h"
#include "game/app/GameLog.h"
#include "game/board/GamePlay.h"
#include "game/board/play/overlays/RocketBoxWindow.h"

#include <algorithm>
#include <cmath>
#include <numbers>

static constexpr float pi = std::numbers::pi_v<float>;

void RocketBoxMissileObj::Launch(Vec2 way) {
    mAngle = std::atan2(way.y, way.x);
    const Template* const trail = GamePlay::hasLooks ? Template::Get("RocketTrail") : nullptr;
    mTrail = trail ? trail->Make(GetObject()) : nullptr;
    if (mTrail) mTrail->SetActive(true);
    CallLater(0.3f, {this, &RocketBoxMissileObj::FindTarget});
}

void RocketBoxMissileObj::FindTarget() {
    RocketBoxWindow& overlay = RocketBoxWindow::GetInstance();
    mTarget = overlay.PickTarget();
    // Without a target the overlay is told so in place of a hit, and the rocket ends at once.
    if (mTarget) return;
    GameLog::Log("仅在编辑器下输出，火箭，获取不到目标位置");
    overlay.OnNoTarget();
    GetObject().Destroy();
}

void RocketBoxMissileObj::OnUpdate() {
    if (mHasHit) return;
    Object& object = GetObject();
    // From a standstill, full speed is reached after half a second.
    mSpeed = std::min(mSpeed + 2000 * TickSeconds, 1000.0f);
    // The zero point is a mere filler: neither the steering nor the hit test uses it without a
    // target.
    const Vec2 target = mTarget ? BoardOverlay::ToFlightSpace(mTarget->mPosition) : Vec2();
    if (mTarget) SteerTo(target);
    // Angle 0 points right but the unturned picture points up, so a heading of 90 degrees needs no
    // rotation.
    object.rotation = mAngle * 180 / pi - 90;

    // The rocket moves in small steps, or it would fly past its target.
    const Vec2 step = Vec2{std::cos(mAngle), std::sin(mAngle)} * (mSpeed * TickSeconds / 20);
    for (int i = 0; i < 20; ++i) {
        object.position += step;
        if (!mTarget || (target - object.position).Length() >= 10) continue;
        RocketBoxWindow::GetInstance().OnRocketHit(*mTarget);
        // Leaving the loop here keeps one rocket from reporting its hit again in the remaining
        // steps.
        return Vanish();
    }
}

// Its trail stays a little longer.
void RocketBoxMissileObj::Vanish() {
    mHasHit = true;
    if (mTrail) mTrail->Send("StopParticles");
    // The object is only made invisible, because the trail was made below it and would end with
    // it.
    if (Image* const look = GetObject().Get<Image>()) look->color.a = 0;
    CallLater(2, {this, [this] { GetObject().Destroy(); }});
}

// The nearer the target is, the more the rocket turns.
void RocketBoxMissileObj::SteerTo(Vec2 target) {
    const Vec2 way = target - GetObject().position;
    // The remainder picks the shorter way round: from 170 to -170 degrees the difference is -340,
    // which becomes a turn of 20.
    const float turn = std::remainder(std::atan2(way.y, way.x) - mAngle, 2 * pi);
    // At 200 units the rocket makes a quarter of the turn in one update, and from 50 units on the
    // whole of it. The lower bound of 1 prevents a division by zero on the target itself.
    mAngle += turn * std::min(1.0f, 50 / std::max(way.Length(), 1.0f));
}
