// A cannon that shoots bubbles to its side when it is hit.
#pragma once

#include "game/board/elements/ItemElement.h"

class BubbleCannon_LR_Element : public ItemElement {
public:
    void Fire() override; // one bubble more with every hit, until a move passes without one

private:
    void Shoot();
};
