// What a level's guide file says: a text in every language, and the cells to look at.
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
    void Simplify(); // without what the build adds, marks where lines may end, or leaves out, spaces at the ends
    bool IsAnyTextMissing() const;

    bool operator==(const GuideText&) const = default;
};

struct GuideInfo {
    GuideText mText;
    int mTipX = 0, mTipY = 270; // where the text stands; the game chooses it, whatever the file says
    std::vector<CellPos> mCells;
};

// None for a file that is damaged: rather no guide than an empty one.
std::optional<GuideInfo> ReadGuideFile(std::string bytes);
std::string WriteGuideFile(const GuideInfo& guide); // empty when it is too large
