#include "game/daily/wheels/SpinMotion.h"

#include <algorithm>
#include <cmath>

static constexpr float Acceleration = 1200, Braking = 200; // degrees a second, each second
static constexpr float SlowSpeed = 150, LeastSpeed = 10, FullTurn = 360;

void SpinMotion::Start(int slot, float topSpeed) {
    mSlot = slot;
    mTopSpeed = topSpeed;
    mSpeed = 0;
    mState = SpinState::speedUp;
}

void SpinMotion::Turn(float angle) { mAngle = std::fmod(mAngle + angle, FullTurn); }

// The angle at which the wheel has to stop, within a single turn.
float SpinMotion::GetTarget() const { return (float(mSlot) + mOffset) * SlotAngle; }

// A wheel that already points to the slot makes another turn.
void SpinMotion::PlanStop() {
    mRemaining = GetTarget() - mAngle;
    if (mRemaining <= 0) mRemaining += FullTurn;
    mDeceleration = mSpeed * mSpeed / (2 * mRemaining);
    mState = SpinState::toStop;
}

bool SpinMotion::Advance(float seconds) {
    switch (mState) {
        case SpinState::none: return false;
        case SpinState::speedUp:
            Turn((mSpeed += Acceleration * seconds) * seconds);
            mUniformSeconds = 1;
            if (mSpeed >= mTopSpeed) mState = SpinState::uniformSpeed;
            return false;
        case SpinState::uniformSpeed:
            Turn(mSpeed * seconds);
            if ((mUniformSeconds -= seconds) <= 0) mState = SpinState::speedDown;
            return false;
        case SpinState::speedDown:
            Turn((mSpeed -= Braking * seconds) * seconds);
            if (mSpeed < SlowSpeed) PlanStop();
            return false;
        case SpinState::toStop: break;
    }
    mSpeed = std::max(mSpeed - mDeceleration * seconds, LeastSpeed);
    const float step = std::min(mSpeed * seconds, mRemaining);
    Turn(step);
    mRemaining -= step;
    if (mRemaining > 0.001f) return false;
    Finish();
    return true;
}

void SpinMotion::Finish() {
    mAngle = std::fmod(GetTarget(), FullTurn);
    mState = SpinState::none;
}
