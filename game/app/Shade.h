// Darkens what lies behind a window, and catches its taps: <Shade as="mBG"/>. Where windows lie on each other, what is
// behind all of them grows no darker than behind one.
#pragma once

#include "engine/Image.h"

class Shade : public Image {
public:
    ~Shade() override { OnHidden(); }

protected:
    void OnShown() override;
    void OnHidden() override;

private:
    void AddLook(Look& look) const override;
};
