// The languages of the game, in the order that every list of texts follows.
#pragma once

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
inline constexpr int LanguageCount = 10;
