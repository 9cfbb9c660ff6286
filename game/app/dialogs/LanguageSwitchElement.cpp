#include "game/app/dialogs/LanguageSwitchElement.h"

#include "game/app/texts/LanguageManager.h"
#include "game/app/widgets/PointerListener.h"

COMPONENT(LanguageSwitchElement);

void LanguageSwitchElement::Init(LanguageType language) {
    mLanguage = language;
    mText->text = Languages[int(language)].ownName;
    mText->font = Languages[int(language)].code;
    OnClick(&GetObject(), {this, [this] { LanguageManager::GetInstance().SetCurrentLanguage(mLanguage); }});
}

void LanguageSwitchElement::Refresh() {
    const bool isChosen = mLanguage == LanguageManager::GetInstance().GetCurrentLanguage();
    mSelect->SetActive(isChosen);
    mText->GetObject().SetAnchoredPosition({isChosen ? 22.0f : 0.0f, 2});
}
