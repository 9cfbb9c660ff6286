// A cube. It may carry a bell of a collecting event.
#pragma once

#include "game/board/elements/ItemElement.h"

class CubeElement : public ItemElement {
private:
    void ShowData() override;

    Ref<Object> mBell;
};
