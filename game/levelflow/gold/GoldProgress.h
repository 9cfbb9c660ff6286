// Shows how far it is to the next chest, of the ten levels between two, with a bar and in numbers: gold levels stand
// where chests stand.
#pragma once

#include "engine/picture/Image.h"
#include "engine/scene/Part.h"
#include "engine/text/Text.h"

class GoldProgress : public Component {
public:
    static int GetLevelsLeft(); // below 0 while a chest waits

private:
    PART(Image, mImageProgress);
    PART(Text, mTextProgressNum);

    void OnShown() override;
};
