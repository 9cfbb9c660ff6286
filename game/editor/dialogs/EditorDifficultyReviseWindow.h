// Lists the files of the edited level: its own, and easier ones for players who have failed it so many times.
#pragma once

#include "engine/scene/Part.h"
#include "engine/text/InputField.h"
#include "game/app/windows/BaseWindow.h"
#include "game/editor/dialogs/EditorLevelElement.h"

class EditorDifficultyReviseWindow : public BaseWindow {
public:
    void Refresh();
    void Edit(const DifficultyReviseInfo& file);

private:
    PARTS(EditorLevelElement, mRows);
    PART(Object, mButtonCreate);
    PART(Object, mButtonSave);
    PART(Object, mAddOne);
    PART(Text, mTextLevel);
    PART(InputField, mInputField_FailNum);
    PART(Object, mButtonAdd);
    PART(Object, mButtonCancel);

    void OnCreated() override;
    void OnShown() override;
    void Add();
    void Save();
};
