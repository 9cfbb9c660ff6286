// Turns a wheel of eight slots: ever faster, steadily for a second, ever slower, and then exactly onto the slot that
// was drawn before it set off. It moves a tick at a time; whoever shows the wheel asks for its angle.
//
// The slots run anticlockwise. At angle 0, slot 0 stands `offset` slots away from the pointer.
#pragma once

enum class SpinState { none, speedUp, uniformSpeed, speedDown, toStop };

class SpinMotion {
public:
    static constexpr float SlotAngle = 45;

    explicit SpinMotion(float offset = 0) : mOffset(offset) {}

    void Start(int slot, float topSpeed); // degrees a second
    bool Advance(float seconds);          // true in the step in which it stops
    void Finish();                        // at once

    bool IsTurning() const { return mState != SpinState::none; }
    float GetAngle() const { return mAngle; } // clockwise, less than a turn

private:
    void PlanStop();
    void Turn(float angle);
    float GetTarget() const;

    float mOffset;
    SpinState mState = SpinState::none;
    int mSlot = 0;
    float mAngle = 0, mSpeed = 0, mTopSpeed = 0;
    float mUniformSeconds = 0;
    float mRemaining = 0, mDeceleration = 0; // on the last stretch
};
