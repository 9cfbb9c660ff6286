// A rocket two cells long. Its window fills with the charges that have reached it.
#pragma once

#include "engine/picture/Sprite.h"
#include "game/board/elements/ItemElement.h"

class BigRocketElement : public ItemElement {
private:
    void ShowData() override;
    bool IsAboveMask() const override { return true; }

    OPTIONAL_PART(Sprite, mPower);
};
