// A rocket, a bomb or a colour ball. It glows while it touches another one, and so would go off with it.
#pragma once

#include "game/board/elements/ItemElement.h"

class BoosterElement : public ItemElement {
private:
    void ShowData() override;

    OPTIONAL_PART(Object, mGlow);
};
