// Gives all that the player reads, in the chosen language. The texts come from assets/texts.
//
// A window needs no code for its fixed texts: a Label looks them up by itself.
#pragma once

#include "engine/base/CallbackList.h"
#include "game/app/texts/LanguageType.h"

#include <array>
#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

class LanguageManager {
public:
    static LanguageManager& GetInstance();

    void Load(); // the device's language, or the one that the player chose, and the table
    void LoadTable();

    // None for an empty key, and for one that the table lacks: then the label keeps what it has.
    std::optional<std::string> GetText(std::string_view key) const;

    LanguageType GetCurrentLanguage() const { return mCurrent; }
    void SetCurrentLanguage(LanguageType language); // and keeps it for the next time

    // A scene switch clears it before the windows of the old scene go.
    CallbackList<> onLanguageChanged;

    // For developers: names the keys that the table lacks, and the texts without the 55 that their callers replace.
    void CheckKeys(const std::vector<std::string>& keys) const;

private:
    using Texts = std::array<std::string, LanguageCount>;

    void Use(LanguageType language);
    static Texts ReadRow(const std::vector<std::string_view>& columns);

    LanguageType mCurrent = LanguageType::English;
    std::map<std::string, Texts, std::less<>> mRows;
};
