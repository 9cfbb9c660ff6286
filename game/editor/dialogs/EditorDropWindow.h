// Lists everything that may fall in, with its weight, and sets for how many moves only the first three do.
#pragma once

#include "engine/scene/Part.h"
#include "engine/text/InputField.h"
#include "game/app/windows/BaseWindow.h"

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
