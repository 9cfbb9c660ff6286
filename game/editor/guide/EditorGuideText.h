// A field for each language.
#pragma once

#include "engine/InputField.h"
#include "engine/Part.h"

class EditorGuideText : public Component {
private:
    PARTS(InputField, mInputFields); // in the order of LanguageType
    PART(Object, mButtonClose);

    void OnCreated() override;
    void OnShown() override;
    void Close();
};
