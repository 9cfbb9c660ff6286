// A toaster or an oven. What it has ready can be seen.
#pragma once

#include "game/board/elements/ItemElement.h"

class MachineElement : public ItemElement {
private:
    void ShowData() override;

    OPTIONAL_PART(Object, mReady);
};
