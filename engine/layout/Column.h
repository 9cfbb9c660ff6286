// Arranges the children of its object below each other, from top to bottom.
#pragma once

#include "engine/layout/Layout.h"

class Column : public Layout {
public:
    Column() : Layout({0, 1}) {}

private:
    Vec2 Place(std::vector<Slot>& slots) const override;
};
