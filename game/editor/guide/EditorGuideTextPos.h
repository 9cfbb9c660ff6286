// Edits where the text of a guide stands, with a box that shows it.
#pragma once

#include "engine/scene/Part.h"
#include "engine/text/InputField.h"
#include "game/board/records/CellPos.h"

class EditorGuideTextPos : public Component {
private:
    PART(Object, mTextBG);
    PART(InputField, mInputField_X);
    PART(InputField, mInputField_Y);
    PART(Object, mButtonClose);

    void OnCreated() override;
    void OnShown() override;
    void Refresh();

    CellPos mWorkPos;
};
