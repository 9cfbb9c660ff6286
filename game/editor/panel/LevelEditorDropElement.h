// Shows something that may fall in, and how often.
#pragma once

#include "engine/scene/Part.h"
#include "engine/text/Text.h"
#include "game/board/records/DropInfo.h"

class LevelEditorDropElement : public Component {
public:
    void Refresh(const DropInfo& drop);

private:
    PART(Object, mIcon);
    PART(Text, mTextNum);
};
