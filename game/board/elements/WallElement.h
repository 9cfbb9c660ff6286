// A part of a shelf or a wall. It joins with its neighbours.
#pragma once

#include "game/board/elements/ItemElement.h"

class Sprite;

class WallElement : public ItemElement {
private:
    void ShowData() override;

    OPTIONAL_PART(Object, mLeftObj);
    OPTIONAL_PART(Object, mDownObj);
    OPTIONAL_PART(Object, mCorner);  // where four meet
    OPTIONAL_PART(Object, mLight);   // of a shelf, until it has been put out
    OPTIONAL_PART(Sprite, mSurface); // of cement, one of several
};
