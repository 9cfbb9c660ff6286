// Where the text stands, with a box that shows it.
#pragma once

#include "engine/InputField.h"
#include "engine/Part.h"
#include "game/board/CellPos.h"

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
