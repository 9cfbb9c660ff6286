// Writes the records of a level as text that LevelText.cpp can read.
#include "game/board/level/LevelCheck.h"
#include "game/board/level/LevelText.h"
#include "game/board/records/ItemKinds.h"

#include <fmt/format.h>

#include <algorithm>
#include <cctype>
#include <climits>
#include <map>
#include <set>

namespace {

std::string DescribePiece(const LevelFileCell& cell) {
    const EItemType kind = cell.GetItemType();
    if (kind == EItemType::none) return "";
    std::string words = fmt::format(" {}", GetName(kind));
    if (cell.mColor != 0) words += fmt::format(" {}", GetName(EColorType(cell.mColor)));
    if (cell.mLevel != 1) words += fmt::format(" level {}", cell.mLevel);
    if (cell.mSize != CreateDefaultItem(kind).mSize) words += fmt::format(" size {}", cell.mSize);
    if (cell.mTimer != 0) words += fmt::format(" timer {}", cell.mTimer);
    if (cell.mDir != 0) words += fmt::format(" {}", GetName(EDir(cell.mDir)));
    if (cell.mOpenStatus != 0) words += fmt::format(" {}", GetName(EOpenStatus(cell.mOpenStatus)));
    if (kind == EItemType::rocket && cell.mRocketType != int(ERocketType::randomDir))
        words += cell.mRocketType == int(ERocketType::vertical) ? " vertical" : " horizontal";
    return words;
}

std::string DescribeCovers(const LevelFileCell& cell) {
    std::string words;
    for (const auto& [name, value] :
         {std::pair("cage", int(cell.mCage)), std::pair("chains", int(cell.mChains)), std::pair("grass", cell.mGrass),
          std::pair("net", cell.mChainNet), std::pair("bubble", int(cell.mBubble))})
        if (value > 0) words += fmt::format(" {} {}", name, value);
    if (const int gate = cell.mTeleportId) words += fmt::format(" gate {}_{}", gate % 2 ? "in" : "out", (gate + 1) / 2);
    return words;
}

// Gives every kind of cell its word, and keeps what has to be defined.
class WordList {
public:
    std::string GetWord(const LevelFileCell& cell) {
        const std::string meaning = DescribePiece(cell) + DescribeCovers(cell);
        if (meaning.empty()) return ".";
        if (const std::size_t color = cubes.find(meaning + ","); color != cubes.npos)
            return std::string(1, cubes[color - 1]);
        const auto known = mWords.find(meaning);
        if (known != mWords.end()) return known->second;
        const std::string word = Invent(meaning);
        mWords[meaning] = word;
        mDefinitions += fmt::format("{} ={}\n", word, meaning);
        return word;
    }
    const std::string& GetDefinitions() const { return mDefinitions; }

private:
    // A capital letter of its meaning, if there is one left.
    std::string Invent(const std::string& meaning) {
        for (const char letter : meaning + "abcdefghijklmnopqrstuvwxyz") {
            const std::string word(1, char(std::toupper(letter)));
            if (std::isalpha(letter) && mTaken.insert(word).second) return word;
        }
        return fmt::format("{}{}", char(std::toupper(meaning[1])), mWords.size());
    }

    static constexpr std::string_view cubes = "y cube yellow,r cube red,b cube blue,g cube green,p cube purple,"
                                              "o cube orange,* cube autoMax,";
    std::map<std::string, std::string> mWords;
    std::set<std::string> mTaken;
    std::string mDefinitions;
};

struct Rows {
    std::map<int, std::map<int, std::string>> words; // by row and column
    int left = INT_MAX, right = INT_MIN;

    void Put(const LevelFileCell& cell, const std::string& word) {
        words[cell.mY][cell.mX] = word;
        left = std::min(left, cell.mX);
        right = std::max(right, cell.mX);
    }
};

// The rows from the top one down to the lowest, with a sign for each place that holds nothing.
std::string DrawRows(const char* name, Rows& rows, int top, int lowest, char nothing) {
    if (top < lowest) return "";
    std::string text = fmt::format("{}\n", name);
    for (int y = top; y >= lowest; --y) {
        for (int x = rows.left; x <= rows.right; ++x) {
            const std::string& word = rows.words[y][x];
            text += (x > rows.left ? " " : "") + (word.empty() ? std::string(1, nothing) : word);
        }
        text += '\n';
    }
    return text;
}

std::string ListNumbers(const LevelFile& level) {
    std::string text = fmt::format("moves {}\nscores {} {} {}\n", level.mMoveLimit, level.mStarScore1,
                                   level.mStarScore2, level.mStarScore3);
    if (level.mEarlyDropMoves > 0) text += fmt::format("early {}\n", level.mEarlyDropMoves);
    const auto color = [](EColorType value) {
        return value == EColorType::none ? "" : fmt::format(" {}", GetName(value));
    };
    for (const LevelTarget& target : level.mTargets)
        text += fmt::format("goal {}{} {}\n", GetName(target.mItemType), color(target.mColor), target.mRequired);
    for (const DropInfo& drop : level.mDrops)
        text += fmt::format("drop {}{}{} {}\n", GetName(drop.mItemType), color(drop.mColor),
                            drop.mLevel == 1 ? "" : fmt::format(" level {}", drop.mLevel), drop.mWeight);
    return text;
}

} // namespace

std::string WriteLevelText(const LevelFile& level) {
    WordList words;
    Rows rows;
    const BoardBorder border = LevelCheck::FindBorder(level.mCells);
    const int top = border.mMaxY, bottom = border.mMinY;
    if (top < bottom) return "";
    for (const LevelFileCell& cell : level.mCells)
        if (cell.mOnBoard == 1 || cell.mY < bottom || cell.mY > top) // in a hole nobody sees it
            rows.Put(cell, words.GetWord(cell));
    const int highest = rows.words.rbegin()->first, lowest = rows.words.begin()->first;
    const bool isAtHome = rows.left == 46 && bottom == 45;
    return (isAtHome ? "" : fmt::format("at {} {}\n", rows.left, bottom)) + ListNumbers(level) +
           words.GetDefinitions() + DrawRows("above", rows, highest, top + 1, '.') +
           DrawRows("board", rows, top, bottom, '-') + DrawRows("below", rows, bottom - 1, lowest, '.');
}
