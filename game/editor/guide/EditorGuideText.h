// Edits the text of a guide, with a field for each language.
#pragma once

#include "engine/scene/Part.h"
#include "engine/text/InputField.h"

class EditorGuideText : public Component {
private:
    PARTS(InputField, mInputFields); // in the order of LanguageType
    PART(Object, mButtonClose);

    void OnCreated() override;
    void OnShown() override;
    void Close();
};
