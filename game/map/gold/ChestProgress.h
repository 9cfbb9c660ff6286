// How far it is to the next chest, of the ten levels between two: a bar that says so, and the numbers.
#pragma once

#include "engine/Image.h"
#include "engine/Part.h"
#include "engine/Text.h"

#include <algorithm>

class ChestProgress : public Component {
public:
    static int GetLevelsLeft();
    static int GetLevelsWon() { return std::min(10 - GetLevelsLeft(), 10); } // a chest may wait while others pass by

private:
    PART(Image, mImageProgress);
    PART(Text, mTextProgressNum);

    void OnShown() override;
};
