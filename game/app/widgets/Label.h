// A text in the player's language. Words in braces are looked up, and again when the language changes:
//
//     <Label text="{Exit}?" …/>
//     mTextTitle->Show("{Level} " + level.number);
//     mTextTip->Show("{UnlockAtLv55}", "55", "12");    with 12 in the place of 55
//
// When a word isn't in the table, the label keeps what it has. Its text may also be set like that of any other: for
// numbers, and for what players have typed.
#pragma once

#include "engine/text/Text.h"

#include <optional>
#include <string_view>

class Label : public Text {
public:
    static Label& On(Object* button); // its child called Text

    void Show(std::string pattern, std::string placeholder = "", std::string value = "");

private:
    void OnCreated() override;
    void Refresh();

    std::string mPattern, mPlaceholder, mValue;
    std::string mShown; // while the text is still this, it follows the language
};

// The same for texts that no label shows yet.
std::optional<std::string> Localize(std::string_view pattern);
std::string Replace(std::string text, std::string_view old, std::string_view by);
