// A tub in which somebody bathes, until it gets too hot.
#pragma once

#include "game/board/elements/ItemElement.h"

class BubbleBox_2_2_Element : public ItemElement {
public:
    void Refresh() override;
};
