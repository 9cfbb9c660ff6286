// Arranges the children of its object in cells of one size, row by row from the upper left corner.
//
//     <with:GridLayout cell="160 200" columns="3" spacing="12"/>
#pragma once

#include "engine/layout/Layout.h"

class GridLayout : public Layout {
public:
    GridLayout() : Layout({0, 1}) {}

    Vec2 cell;       // as large as the largest child, when it is left out
    int columns = 0; // as many as there is room for, when it is left out

private:
    void Read(Element& element) override;
    Vec2 Place(std::vector<Slot>& slots) const override;
};
