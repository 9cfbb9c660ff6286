// Leads from the home screen into the level editor, and has some help for testers.
#pragma once

#include "engine/scene/Part.h"
#include "engine/text/InputField.h"
#include "game/app/windows/BaseWindow.h"

class EditorAssistWindow : public BaseWindow {
private:
    PART(Object, mUI);
    PART(Object, mBG);
    PART(Object, mButtonEditor);
    PART(Object, mButtonAddGold);
    PART(Object, mButtonLevelOpen);
    PART(Object, mButtonDataClear);
    PART(Object, mButtonClose);
    PART(InputField, mInputField_Pos);

    void OnCreated() override;
    void OnShown() override;
};
