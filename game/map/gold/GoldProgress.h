// Shows how far it is to the next gold level, of the ten levels between two, with a bar and in numbers.
#pragma once

#include "engine/picture/Image.h"
#include "engine/scene/Part.h"
#include "engine/text/Text.h"

class GoldProgress : public Component {
public:
    static int GetLevelsLeft();

private:
    PART(Image, mImageProgress);
    PART(Text, mTextProgressNum);

    void OnShown() override;
};
