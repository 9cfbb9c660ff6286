// A language that the player can choose in the LanguageSwitchWindow.
#pragma once

#include "engine/scene/Part.h"
#include "engine/text/Text.h"
#include "game/app/texts/LanguageType.h"

class LanguageSwitchElement : public Component {
public:
    void Init(LanguageType language);
    void Refresh(); // marks the chosen one

private:
    PART(Object, mSelect);
    PART(Text, mText);

    LanguageType mLanguage = LanguageType::English;
};
