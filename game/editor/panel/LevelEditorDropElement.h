// Something that may fall in, and how often.
#pragma once

#include "engine/Part.h"
#include "engine/Text.h"
#include "game/board/DropInfo.h"

class LevelEditorDropElement : public Component {
public:
    void Refresh(const DropInfo& drop);

private:
    PART(Object, mIcon);
    PART(Text, mTextNum);
};
