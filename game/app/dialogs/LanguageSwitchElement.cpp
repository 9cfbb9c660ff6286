// The names of the languages, and what a tap does.
#include "game/app/dialogs/LanguageSwitchElement.h"

#include "game/app/texts/LanguageManager.h"
#include "game/app/widgets/PointerListener.h"

COMPONENT(LanguageSwitchElement);

void LanguageSwitchElement::Init(LanguageType language) {
    static constexpr struct {
        const char *name, *font;
    } languages[LanguageCount] = {
        {"English", ""}, {"中文简体", "zh-Hans"}, {"中文繁體", "zh-Hant"}, {"Français", ""}, {"Deutsch", ""},
        {"Русский", ""}, {"Italiano", ""},        {"Español", ""},         {"日本語", "ja"}, {"한국어", "ko"},
    };
    mLanguage = language;
    mText->text = languages[std::size_t(language)].name;
    mText->font = languages[std::size_t(language)].font;
    OnClick(&GetObject(), {this, [this] { LanguageManager::GetInstance().SetCurrentLanguage(mLanguage); }});
}

void LanguageSwitchElement::Refresh() {
    const bool isChosen = mLanguage == LanguageManager::GetInstance().GetCurrentLanguage();
    mSelect->SetActive(isChosen);
    mText->GetObject().SetAnchoredPosition({isChosen ? 22.0f : 0.0f, 2});
}
