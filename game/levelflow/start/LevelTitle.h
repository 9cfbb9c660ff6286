// Shows "Level 12" on a ribbon whose colour says how hard it is.
#pragma once

#include "engine/picture/Image.h"
#include "engine/scene/Part.h"
#include "game/app/widgets/Label.h"

struct LevelInfo;

class LevelTitle : public Component {
public:
    void Show(const LevelInfo& level);

private:
    PART(Image, mRibbon);
    PART(Label, mTextGuanKa);
    PART(Object, mHard);
    PART(Label, mTextHard);
};
