// How far it is to the next gold level, of the ten levels between two: a bar that says so, and the numbers.
#pragma once

#include "engine/Image.h"
#include "engine/Part.h"
#include "engine/Text.h"

class GoldProgress : public Component {
public:
    static int GetLevelsLeft();

private:
    PART(Image, mImageProgress);
    PART(Text, mTextProgressNum);

    void OnShown() override;
};
