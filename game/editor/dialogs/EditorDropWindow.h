// Everything that may fall in, with its weight, and for how many moves only the first three do.
#pragma once

#include "engine/InputField.h"
#include "engine/Part.h"
#include "game/app/BaseWindow.h"

class EditorDropElement;

class EditorDropWindow : public BaseWindow {
private:
    PART(Object, mButtonClose);
    PART(InputField, mInputField_Num);
    PART(Object, mContent);
    VALUE(const Template*, mRowTemplate);

    void OnCreated() override;
    void OnShown() override;
    void Refresh();

    std::vector<Ref<EditorDropElement>> mRows;
};
