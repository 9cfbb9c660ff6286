// One language to choose from.
#pragma once

#include "engine/Part.h"
#include "engine/Text.h"
#include "game/app/LanguageType.h"

class LanguageSwitchElement : public Component {
public:
    void Init(LanguageType language);
    void Refresh(); // marks the chosen one

private:
    PART(Object, mSelect);
    PART(Text, mText);

    LanguageType mLanguage = LanguageType::English;
};
