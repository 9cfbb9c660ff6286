#include "game/app/widgets/Label.h"

#include "engine/scene/Template.h"
#include "game/app/texts/LanguageManager.h"

COMPONENT(Label);

std::optional<std::string> Localize(std::string_view pattern) {
    std::string text;
    while (true) {
        const std::size_t open = pattern.find('{'), close = pattern.find('}', open);
        if (close == pattern.npos) return text.append(pattern);
        const auto found = LanguageManager::GetInstance().GetText(pattern.substr(open + 1, close - open - 1));
        if (!found) return std::nullopt;
        text.append(pattern.substr(0, open)).append(*found);
        pattern.remove_prefix(close + 1);
    }
}

std::string Replace(std::string text, std::string_view old, std::string_view by) {
    for (std::size_t at = 0; (at = text.find(old, at)) != text.npos; at += by.size()) text.replace(at, old.size(), by);
    return text;
}

Label& Label::On(Object* object) { return *object->Find("Text")->Get<Label>(); }

void Label::OnCreated() {
    if (mPattern.empty()) Show(text);
    LanguageManager::GetInstance().onLanguageChanged.Add({this, [this] {
                                                              if (text == mShown) Refresh();
                                                          }});
}

void Label::Show(std::string pattern, std::string placeholder, std::string value) {
    mPattern = std::move(pattern);
    mPlaceholder = std::move(placeholder);
    mValue = std::move(value);
    Refresh();
}

void Label::Refresh() {
    const auto found = Localize(mPattern);
    if (found) text = mPlaceholder.empty() ? *found : Replace(*found, mPlaceholder, mValue);
    mShown = text;
}
