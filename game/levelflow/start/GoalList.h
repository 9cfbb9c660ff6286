// Shows the goals of the level beside each other, with how many of each it asked for.
#pragma once

#include "engine/picture/Image.h"
#include "engine/scene/Part.h"
#include "engine/text/Text.h"

class GoalList : public Component {
public:
    void Refresh();

private:
    PARTS(Object, mTargetElementList);
    PARTS(Image, mIcon);
    PARTS(Text, mTextNum);
    PARTS(Object, mV_Line_List); // one before each goal but the first
};
