// A compass. Its pointer shows the side from which it can be hit.
#pragma once

#include "game/board/elements/ItemElement.h"

class CompassElement : public ItemElement {
private:
    void ShowData() override;

    OPTIONAL_PART(Object, mCompassPointer);
};
