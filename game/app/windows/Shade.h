// Darkens what lies behind a window, and catches its taps: <Shade as="mBG"/>. Where windows lie on each other, what is
// behind all of them grows no darker than behind one, and from one window to the next it stays dark (see Veil).
#pragma once

#include "engine/picture/Image.h"

class Shade : public Image {
public:
    static constexpr float Dark = 0.8f; // the part of the light that it takes

    ~Shade() override;

    void Come(bool atOnce = false); // as slowly as a popup pops in; called whenever it is shown
    void Leave(float seconds);      // stays dark for so many seconds, in which another window may follow

    float GetDarkness() const;
    bool HasBackdrop() const;

    // The darkest of the shades above this one, or none.
    const Shade* FindDarkestAbove() const;

protected:
    void OnShown() override;
    void OnHidden() override;

private:
    void AddLook(Look& look) const override;

    std::int64_t mComesFrom = 0; // a tick
    bool mHasLeft = false;
    bool mIsFading = false; // no other window follows
};
