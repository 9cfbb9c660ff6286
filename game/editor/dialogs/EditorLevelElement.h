// A row for one file of a level. There it can be edited, renamed and deleted.
#pragma once

#include "engine/scene/Part.h"
#include "engine/text/InputField.h"
#include "game/editor/tools/DifficultyReviseTable.h"

class EditorDifficultyReviseWindow;

class EditorLevelElement : public Component {
public:
    void Init(EditorDifficultyReviseWindow& window);
    void Refresh(const DifficultyReviseInfo& file);

private:
    PART(Text, mTextName);
    PART(Object, mRename);
    PART(InputField, mInputField_Rename);
    PART(Object, mButtonEdit);
    PART(Object, mButtonDelete);

    void Rename(int fails);

    DifficultyReviseInfo mFile;
};
