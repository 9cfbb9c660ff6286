// The languages of the game, in the order that every list of texts follows. The README in assets/texts tells how
// another one comes in.
#pragma once

#include <iterator>

enum class LanguageType {
    English,
    SimplifiedChinese,
    ChineseTraditional,
    French,
    German,
    Russian,
    Italian,
    Spanish,
    Japanese,
    Korean,
};

struct Language {
    const char* code; // of its lines in assets/texts, and of its font if it has one
    const char* name; // in scripts
    const char* ownName;
};
inline constexpr Language Languages[] = {
    {"en", "English", "English"},
    {"zh-Hans", "SimplifiedChinese", "中文简体"},
    {"zh-Hant", "ChineseTraditional", "中文繁体"},
    {"fr", "French", "Français"},
    {"de", "German", "Deutsch"},
    {"ru", "Russian", "русский"},
    {"it", "Italian", "Italiano"},
    {"es", "Spanish", "Español"},
    {"ja", "Japanese", "日本語"},
    {"ko", "Korean", "한국어"},
};
inline constexpr int LanguageCount = int(std::size(Languages));
