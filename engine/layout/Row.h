// Arranges the children of its object beside each other, from left to right.
#pragma once

#include "engine/layout/Layout.h"

class Row : public Layout {
public:
    Row() : Layout({1, 0}) {}

private:
    Vec2 Place(std::vector<Slot>& slots) const override;
};
