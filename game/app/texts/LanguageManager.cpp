#include "game/app/texts/LanguageManager.h"

#include "engine/base/Assets.h"
#include "engine/base/Locale.h"
#include "engine/base/Log.h"
#include "engine/base/Strings.h"
#include "engine/device/Store.h"
#include "engine/text/Font.h"
#include "game/app/Only.h"

static constexpr const char* KeyCurrentLanguage = "pimMap_KeyCurrentLanguageType";

LanguageManager& LanguageManager::GetInstance() { return Only<LanguageManager>(); }

// Chinese counts as simplified unless its region writes it otherwise.
static LanguageType FindLanguage(std::string_view locale) {
    const auto isOf = [&](const std::string& code) { // "kok" isn't "ko"
        return (std::string(locale) + '_').starts_with(code + '_');
    };
    for (const char* const region : {"zh_TW", "zh_HK", "zh_MO"})
        if (isOf(region)) return LanguageType::ChineseTraditional;
    if (isOf("zh")) return LanguageType::SimplifiedChinese;
    for (int language = 0; language < LanguageCount; ++language)
        if (isOf(Languages[language].code)) return LanguageType(language);
    return LanguageType::English;
}

void LanguageManager::Load() {
    const int chosen = Store::Get().GetInt(KeyCurrentLanguage, -1);
    Use(chosen >= 0 && chosen < LanguageCount ? LanguageType(chosen) : FindLanguage(GetSystemLocale()));
    LoadTable();
}

// The signs that Chinese, Japanese and Korean share look a little different in each.
void LanguageManager::Use(LanguageType language) {
    mCurrent = language;
    Font::SetLanguage(Languages[int(language)].code);
}

// Rows end in CR LF: a line feed alone belongs to a text.
void LanguageManager::LoadTable() {
    mRows.clear();
    const std::string table = Assets::Read("texts/LanguageInfo_2010.txt").value_or("");
    for (const std::string_view line : Split(table, "\r\n")) {
        if (line.empty()) continue;
        const std::vector<std::string_view> columns = Split(line, '\t');
        const std::string key(columns[0]);
        if (mRows.contains(key)) LogError("多语言，键值重复：{}", key);
        mRows[key] = ReadRow(columns);
    }
}

// Behind each text but the last stands a number that nobody needs any more.
LanguageManager::Texts LanguageManager::ReadRow(const std::vector<std::string_view>& columns) {
    if (columns.size() < 2 * LanguageCount) LogError("the text {} lacks languages", columns[0]);
    Texts texts;
    for (std::size_t i = 0; i < texts.size() && 2 * i + 1 < columns.size(); ++i) texts[i] = columns[2 * i + 1];
    return texts;
}

std::optional<std::string> LanguageManager::GetText(std::string_view key) const {
    if (key.empty()) return std::nullopt;
    const auto row = mRows.find(key);
    if (row != mRows.end()) return row->second[std::size_t(mCurrent)];
    LogError("找不到文字：{}", key);
    return std::nullopt;
}

void LanguageManager::SetCurrentLanguage(LanguageType language) {
    if (language == mCurrent) return;
    Use(language);
    onLanguageChanged();
    Store::Get().SetInt(KeyCurrentLanguage, int(language));
}

void LanguageManager::CheckKeys([[maybe_unused]] const std::vector<std::string>& keys) const {
#ifndef NDEBUG
    for (const std::string& key : keys) {
        const auto row = mRows.find(key);
        if (row == mRows.end()) {
            LogError("找不到文字 ：{}", key);
            continue;
        }
        for (const std::string& text : row->second)
            if (text.find("55") == text.npos) LogError("{}", key);
    }
#endif
}
