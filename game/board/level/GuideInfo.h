// Reads and writes guide files, which explain something in a level: with a text in every language, and the cells to
// look at.
#pragma once

#include "game/app/texts/LanguageType.h"
#include "game/board/records/CellPos.h"

#include <optional>
#include <string>
#include <vector>

struct GuideText {
    std::string mEnglish, mSimplifiedChinese, mChineseTraditional, mFrench, mGerman, mRussian, mItalian, mSpanish,
        mJapanese, mKorean;

    std::string GetText(LanguageType language) const; // empty for an unknown language
    void SetText(LanguageType language, std::string text);
    void StripLineBreaks();
    void Simplify(); // removes the marks for line ends, which the build adds, and spaces at the ends, wide ones too
    bool IsAnyTextMissing() const;

    bool operator==(const GuideText&) const = default;
};

struct GuideInfo {
    GuideText mText;
    int mTipX = 0, mTipY = 270; // where the text stands; the game chooses it, whatever the file says
    std::vector<CellPos> mCells;
};

// None for a damaged file: no guide is better than an empty one.
std::optional<GuideInfo> ReadGuideFile(std::string bytes);
std::string WriteGuideFile(const GuideInfo& guide); // empty when it is too large
