// Keeps the screen dark between two windows. It takes the place of the shade that has gone, until the next one has
// grown as dark; when none follows, it fades. Shades start it by themselves. It catches taps, since nobody has seen yet
// what he would hit.
#pragma once

#include "engine/scene/Part.h"
#include "game/app/windows/BaseWindow.h"
#include "game/app/windows/Shade.h"

class Veil : public BaseWindow {
public:
    // Takes the place of this shade, and stays for so many seconds. False when there is nothing to take over.
    static bool TakeOver(const Shade& shade, float seconds);

    static void Lift(); // ends it at once

private:
    PART(Shade, mBG);
    PART(Object, mBackdrop);

    void LieBelow(const Object& window, const Shade& shade, float seconds);
    void OnLateUpdate() override;

    std::int64_t mHeldUntil = 0;
    float mNext = 0; // how dark the next one was a tick ago
};
