// A tub in which a hippo bathes. Every hit lets in hot water, until the hippo jumps out.
#pragma once

#include "engine/picture/Sprite.h"
#include "game/board/elements/ItemElement.h"

class BubbleBox_2_2_Element : public ItemElement {
public:
    void Refresh() override;

private:
    void ShowData() override;
    bool IsAboveMask() const override { return true; }
    void JumpOut();

    OPTIONAL_PART(Sprite, mWater);
    OPTIONAL_PART(Sprite, mHippo);
    OPTIONAL_PART(Object, mSteam);
};
