// Covers the screen behind a celebration, so that nothing of the game shines through: <Backdrop/>, anywhere in a window
// with a Shade. It comes and goes with the shade, and covers it.
#pragma once

#include "engine/picture/Image.h"

class Shade;

class Backdrop : public Image {
private:
    void OnCreated() override;
    void AddLook(Look& look) const override;
    void Draw(Painter& painter) const override;

    Shade* mShade = nullptr;
};
