// The darkness between two windows. It outlives the one that has gone, in its place, until the next one has grown as
// dark; when none has followed, it fades. Shades leave it behind by themselves. It swallows taps, for nobody has seen yet
// what he would hit.
#pragma once

#include "engine/scene/Part.h"
#include "game/app/windows/BaseWindow.h"
#include "game/app/windows/Shade.h"

class Veil : public BaseWindow {
public:
    static constexpr float FadeTime = 0.2f;

    // For so many seconds another window may still follow. False when there is nothing to take over.
    static bool TakeOver(const Shade& shade, float seconds);

    // For who darkens the screen by other means. False when there is none.
    static bool Lift();

private:
    PART(Shade, mBG);
    PART(Object, mBackdrop);

    void LieBelow(const Object& window, const Shade& shade, float seconds);
    void OnLateUpdate() override;

    std::int64_t mHeldUntil = 0;
    float mNext = 0; // how dark the next one was a tick ago
};
