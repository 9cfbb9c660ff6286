// A guide file holds two numbers, the cells, and the texts in the order of LanguageType.
#include "game/board/level/GuideInfo.h"

#include "engine/base/ByteBuffer.h"
#include "game/app/widgets/Label.h"

#include <algorithm>
#include <iterator>

static constexpr std::string GuideText::*texts[] = {&GuideText::mEnglish,
                                                    &GuideText::mSimplifiedChinese,
                                                    &GuideText::mChineseTraditional,
                                                    &GuideText::mFrench,
                                                    &GuideText::mGerman,
                                                    &GuideText::mRussian,
                                                    &GuideText::mItalian,
                                                    &GuideText::mSpanish,
                                                    &GuideText::mJapanese,
                                                    &GuideText::mKorean};
static_assert(std::size(texts) == LanguageCount);

std::string GuideText::GetText(LanguageType language) const {
    return unsigned(language) < std::size(texts) ? this->*texts[int(language)] : "";
}
void GuideText::SetText(LanguageType language, std::string text) {
    if (unsigned(language) < std::size(texts)) this->*texts[int(language)] = std::move(text);
}
void GuideText::StripLineBreaks() {
    for (const auto text : texts)
        std::erase_if(this->*text, [](char letter) { return letter == '\r' || letter == '\n'; });
}
void GuideText::Simplify() {
    constexpr std::string_view wide = "\u3000";
    for (const auto text : texts) {
        const std::string whole = Replace(this->*text, "\u200B", "");
        std::string_view rest = whole;
        while (rest.starts_with(' ') || rest.starts_with(wide)) rest.remove_prefix(rest[0] == ' ' ? 1 : wide.size());
        while (rest.ends_with(' ') || rest.ends_with(wide)) rest.remove_suffix(rest.back() == ' ' ? 1 : wide.size());
        this->*text = rest;
    }
}
bool GuideText::IsAnyTextMissing() const {
    return std::ranges::any_of(texts, [this](const auto text) { return (this->*text).empty(); });
}

std::optional<GuideInfo> ReadGuideFile(std::string bytes) {
    ByteBuffer buffer;
    buffer.SetBytes(std::move(bytes));
    GuideInfo guide;
    int count;
    if (!buffer.ReadInt(guide.mTipX) || !buffer.ReadInt(guide.mTipY) || !buffer.ReadInt(count)) return std::nullopt;
    if (count < 0 || count > buffer.GetBytesLeft() / 8) return std::nullopt;
    for (; count > 0; --count) {
        CellPos& cell = guide.mCells.emplace_back();
        buffer.ReadInt(cell.mX);
        buffer.ReadInt(cell.mY);
    }
    for (const auto text : texts)
        if (!buffer.ReadString(guide.mText.*text)) return std::nullopt;
    return guide;
}

std::string WriteGuideFile(const GuideInfo& guide) {
    ByteBuffer buffer;
    buffer.Allocate(ByteBuffer::LargestFile);
    buffer.WriteInt(guide.mTipX);
    buffer.WriteInt(guide.mTipY);
    buffer.WriteInt(int(guide.mCells.size()));
    for (const CellPos cell : guide.mCells) {
        buffer.WriteInt(cell.mX);
        buffer.WriteInt(cell.mY);
    }
    for (const auto text : texts) buffer.WriteString(guide.mText.*text);
    return buffer.HasFailed() ? "" : buffer.ToBytes();
}
