// A place for one of the level's goals.
#pragma once

#include "engine/scene/Part.h"
#include "engine/text/InputField.h"
#include "game/editor/model/EditorLevelInfo.h"

class LevelEditorTargetElement : public Component {
public:
    void Init(int slot);
    void Refresh(const EditorTargetInfo& target);

private:
    PART(Object, mIcon);
    PART(InputField, mInputField_Num);
    PART(Object, mBG);
};
