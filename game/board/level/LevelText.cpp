/*
 * Builds a level from a text that draws it: some lines define words, rows of words show the board
 * and what lies above and below it, and settings give moves, goals and drops. ReadLevelText splits
 * each line into words and hands them to a Drawing, which collects them. Its Finish places the
 * rows last, so words and the position may be given after the rows that need them. All parts
 * report to one shared fault text, and reading ends at the first line that fills it.
 * ReadLevelNotes goes over the text separately for notes that the level doesn't hold.
 */
#include "game/board/level/LevelText.h"

#include "game/board/records/ItemKinds.h"
#include "game/board/records/ItemTraits.h"

#include <fmt/format.h>
#include <fmt/ranges.h>

#include <algorithm>
#include <charconv>
#include <map>
#include <sstream>
#include <stdexcept>

namespace {

using Words = std::vector<std::string>;

Words SplitWords(std::string line) {
    constexpr std::string_view byteOrderMark = "\xEF\xBB\xBF"; // some begin a file with it
    if (line.starts_with(byteOrderMark)) line.erase(0, byteOrderMark.size());
    // Without a '#' find gives npos, and substr takes the whole line. The stream splits at any
    // white space, so a '\r' at the end disappears as well.
    std::istringstream stream(line.substr(0, line.find('#')));
    Words words;
    for (std::string word; stream >> word;) words.push_back(word);
    return words;
}

// Digits only: a minus sign makes a word no number, so no amount in a text can be negative.
bool IsNumber(const std::string& word) { return !word.empty() && word.find_first_not_of("0123456789") == word.npos; }

// Compares with the names that GetName gives, one kind after the other. An unknown name gives
// none, which callers treat as a fault.
EItemType FindKind(const std::string& name) {
    for (int kind = 1; kind < int(EItemType::autoMax); ++kind)
        if (GetName(EItemType(kind)) == name) return EItemType(kind);
    return EItemType::none;
}

// Takes words one after the other, and keeps the first fault.
class Reader {
public:
    // Keeps references, so the words and the fault have to outlive the reader. `next` skips what
    // the caller has read already: 1 word for a setting, 2 for a definition with its "=".
    Reader(const Words& words, std::size_t next, std::string& fault) : mWords(words), mNext(next), mFault(fault) {}

    // Later faults are often only the result of the first. When a number is missing, Take says so,
    // and the complaint of TakeNumber about the empty word is dropped.
    void Fail(const std::string& why) {
        if (mFault.empty()) mFault = why;
    }

    bool HasMore() const { return mNext < mWords.size(); }
    // At the end this notes a fault and returns an empty word, so callers can go on without a
    // test.
    std::string Take() {
        if (HasMore()) return mWords[mNext++];
        Fail("something is missing at its end");
        return "";
    }
    // from_chars also refuses a number too large for an int. After a fault the result is 0.
    int TakeNumber() {
        const std::string word = Take();
        int number = 0;
        if (!IsNumber(word) || std::from_chars(word.data(), word.data() + word.size(), number).ec != std::errc())
            Fail(fmt::format("\"{}\" is no number", word));
        return number;
    }
    EItemType TakeKind() {
        const std::string word = Take();
        const EItemType kind = FindKind(word);
        if (kind == EItemType::none) Fail(fmt::format("there is no piece called \"{}\"", word));
        return kind;
    }
    // Moves on only when the word matches; adding the bool adds 1 or 0.
    bool Skip(std::string_view word) {
        const bool isNext = HasMore() && mWords[mNext] == word;
        mNext += isNext;
        return isNext;
    }
    // For a number that may be left out. Another word stays where it is: in "cage red" the cage
    // gets 1, and red is read next as the colour.
    int TakeNumber(int otherwise) { return HasMore() && IsNumber(mWords[mNext]) ? TakeNumber() : otherwise; }
    EColorType TakeColor(EColorType otherwise) {
        if (!HasMore()) return otherwise;
        const EColorType color = ParseColorType(mWords[mNext]);
        // ParseColorType gives autoMax for unknown words too, so only the word itself tells
        // whether it was meant. In "goal box 5" the 5 is no colour and stays for the amount.
        if (color == EColorType::autoMax && mWords[mNext] != "autoMax") return otherwise;
        ++mNext;
        return color;
    }

private:
    const Words& mWords;
    std::size_t mNext;
    std::string& mFault;
};

// One word of a definition such as "box red level 2 cage 1".
void Apply(LevelFileCell& cell, Reader& words) {
    const std::string word = words.Take();
    // The maps point into the cell, so the number that follows such a word goes straight into its
    // field.
    const std::map<std::string_view, std::uint8_t*> numbers = {
        {"level", &cell.mLevel}, {"size", &cell.mSize}, {"timer", &cell.mTimer}};
    const std::map<std::string_view, std::uint8_t*> covers = {
        {"cage", &cell.mCage}, {"chains", &cell.mChains}, {"bubble", &cell.mBubble}};
    // The first branch that knows the word takes it. A new word mustn't be the name of a colour,
    // direction, state or piece, or one of them can no longer be written. Numbers are needed after
    // the first group, while covers, grass and net take 1 without one.
    if (numbers.contains(word)) *numbers.at(word) = std::uint8_t(words.TakeNumber());
    else if (covers.contains(word)) *covers.at(word) = std::uint8_t(words.TakeNumber(1));
    else if (word == "grass") cell.mGrass = words.TakeNumber(1);
    else if (word == "net") cell.mChainNet = words.TakeNumber(1);
    else if (word == "gate") {
        const std::string gate = words.Take();
        // The number stands behind the '_'. atoi gives 0 where there are no digits, and the next
        // line refuses that.
        const int pair = gate.size() > 3 ? std::atoi(gate.c_str() + gate.find('_') + 1) : 0;
        if (pair < 1 || pair > 15) return words.Fail(fmt::format("\"{}\" is no gate", gate));
        // Each pair takes two ids, the odd one for the way in: in_3 becomes 5 and out_3 becomes 6.
        cell.mTeleportId = std::uint8_t(2 * pair - (gate.starts_with("in") ? 1 : 0));
    } else if (const EColorType color = ParseColorType(word); color != EColorType::autoMax || word == "autoMax") {
        cell.mColor = std::uint8_t(color);
    } else if (const EDir dir = ParseDir(word); dir != EDir::none) cell.mDir = std::uint8_t(dir);
    else if (const EOpenStatus status = ParseOpenStatus(word); status != EOpenStatus::none) {
        cell.mOpenStatus = std::uint8_t(status);
    } else if (word == "vertical" || word == "horizontal") cell.mRocketType = std::uint8_t(ParseRocketType(word));
    else if (IsPiece(FindKind(word))) cell.mItemType = int(FindKind(word));
    else words.Fail(fmt::format("nobody knows what \"{}\" means for a piece", word));
}

LevelFileCell Define(const Words& words, std::string& fault) {
    LevelFileCell cell;
    Reader reader(words, 2, fault);
    while (reader.HasMore()) Apply(cell, reader);
    // What follows from the kind needn't be written.
    if (words.end() == std::ranges::find(words, "size") && cell.GetItemType() != EItemType::none)
        cell.mSize = std::uint8_t(CreateDefaultItem(cell.GetItemType()).mSize);
    // A rocket that names neither direction gets a random one.
    if (cell.GetItemType() == EItemType::rocket && words.end() == std::ranges::find(words, "horizontal") &&
        words.end() == std::ranges::find(words, "vertical"))
        cell.mRocketType = std::uint8_t(ERocketType::randomDir);
    return cell;
}

class Drawing {
public:
    // These words are known without a definition: a letter for a cube of each colour from 1 to 6,
    // so y is colour 1 and r is 2, "*" for a cube of autoMax, and "." for an empty cell. A
    // definition of the same name replaces them.
    explicit Drawing(std::string& fault) : mFault(fault) {
        const std::string_view colors = "yrbgpo";
        for (int color = 1; color <= 6; ++color)
            mWords[std::string(1, colors[std::size_t(color - 1)])] = Cube(EColorType(color));
        mWords["*"] = Cube(EColorType::autoMax);
        mWords["."] = LevelFileCell();
    }

    void TakeLine(const Words& words) {
        // The order decides what a line is. A definition comes first, so even the name of a
        // setting can be defined. Settings come before rows, so no row can begin with the name of
        // one, and a setting ends the section.
        if (words.size() > 2 && words[1] == "=") mWords[words[0]] = Define(words, mFault);
        else if (words.size() == 1 && (words[0] == "board" || words[0] == "above" || words[0] == "below"))
            mRows = &mSections[words[0]];
        else if (TakeSetting(words)) mRows = nullptr;
        else if (mRows) mRows->push_back(words);
        else mFault = fmt::format("nobody knows what \"{}\" means here", words[0]);
    }

    // Call it once, after the last line, as it adds cells to the level each time.
    LevelFile Finish() {
        // One above the highest row of the board, as mY is the lowest. With mY at 45 and 9 rows it
        // is 54: the board fills rows 53 down to 45, three rows above it fill 56 to 54, and those
        // below begin at 44.
        const int top = mY + int(mSections["board"].size());
        PlaceRows(mSections["board"], top - 1, 1);
        PlaceRows(mSections["above"], top + int(mSections["above"].size()) - 1, 0);
        PlaceRows(mSections["below"], mY - 1, 0);
        return mLevel;
    }

private:
    static LevelFileCell Cube(EColorType color) {
        LevelFileCell cell;
        cell.mItemType = int(EItemType::cube);
        cell.mColor = std::uint8_t(color);
        return cell;
    }

    // True when the line begins with the name of a setting, even if the rest of it is wrong; the
    // fault then tells. False leaves the line to TakeLine as a row.
    bool TakeSetting(const Words& words) {
        Reader reader(words, 1, mFault);
        if (words[0] == "moves") mLevel.mMoveLimit = reader.TakeNumber();
        else if (words[0] == "early") mLevel.mEarlyDropMoves = reader.TakeNumber();
        else if (words[0] == "at") mX = reader.TakeNumber(), mY = reader.TakeNumber();
        else if (words[0] == "scores") {
            for (int* score : {&mLevel.mStarScore1, &mLevel.mStarScore2, &mLevel.mStarScore3})
                *score = reader.TakeNumber();
        } else if (words[0] == "goal") {
            LevelTarget target;
            target.mItemType = reader.TakeKind();
            target.mColor = reader.TakeColor(EColorType::none);
            target.mRequired = reader.TakeNumber(0);
            if (target.mItemType == EItemType::cube && !IsRealColor(target.mColor))
                reader.Fail("cubes are counted by their color");
            mLevel.mTargets.push_back(target);
        } else if (words[0] == "drop") {
            DropInfo drop;
            drop.mItemType = reader.TakeKind();
            drop.mColor = reader.TakeColor(EColorType::none);
            // The level may be left out: "drop box level 2 5" has level 2 and weight 5, and "drop
            // box 5" has level 1 and weight 5.
            drop.mLevel = reader.Skip("level") ? reader.TakeNumber() : 1;
            drop.mWeight = reader.TakeNumber();
            mLevel.mDrops.push_back(drop);
        } else if (words[0] == "hard") { // this and what follows are notes
            // Only checked here; ReadLevelNotes is what keeps it.
            if (const int hardness = reader.TakeNumber(); hardness > 2) reader.Fail("2 is the hardest");
        } else if (words[0] == "easier") {
            if (reader.TakeNumber() < 1 || reader.TakeNumber() < 1) reader.Fail("it is: easier FAILS MOVES");
        } else return words[0] == "guide";
        // Words left over are a fault. A guide has returned before this, since its text may hold
        // any words.
        if (reader.HasMore()) reader.Fail(fmt::format("nobody knows what \"{}\" means here", reader.Take()));
        return true;
    }

    void PlaceRows(const std::vector<Words>& rows, int top, std::uint8_t onBoard) {
        for (int row = 0; row < int(rows.size()); ++row)
            for (int column = 0; column < int(rows[std::size_t(row)].size()); ++column) {
                const std::string& word = rows[std::size_t(row)][std::size_t(column)];
                // A "-" is a hole and gets no cell. A "." on the board is a cell with nothing in
                // it, while elsewhere it adds nothing.
                if (word == "-" || (!onBoard && word == ".")) continue;
                const auto known = mWords.find(word);
                if (known == mWords.end()) {
                    mFault = fmt::format("the word \"{}\" is not defined", word);
                    return;
                }
                // A word stands for the contents alone, so its cell is copied and then gets its
                // own place. The first row of the text is the highest one.
                LevelFileCell cell = known->second;
                cell.mX = mX + column;
                cell.mY = top - row;
                cell.mOnBoard = onBoard;
                mLevel.mCells.push_back(cell);
            }
    }

    std::string& mFault;
    LevelFile mLevel;
    // The lower left corner of the board, unless a line with "at" moves it.
    int mX = 46, mY = 45;
    std::map<std::string, LevelFileCell> mWords;
    std::map<std::string, std::vector<Words>> mSections;
    // The section that rows go to, or null outside of one. It points into mSections, where a map
    // keeps its elements in place when others are added.
    std::vector<Words>* mRows = nullptr;
};

} // namespace

std::optional<LevelFile> ReadLevelText(std::string_view text, std::string& fault) {
    fault.clear();
    Drawing drawing(fault);
    std::istringstream lines{std::string(text)};
    int number = 0;
    for (std::string line; std::getline(lines, line);) {
        // Empty lines and comments count too, so the number fits what an editor shows.
        ++number;
        const Words words = SplitWords(line);
        if (!words.empty()) drawing.TakeLine(words);
        if (fault.empty()) continue;
        fault = fmt::format("line {}: {}", number, fault);
        return std::nullopt;
    }
    // Faults from here on get no line number, as they concern the drawing as a whole.
    const LevelFile level = drawing.Finish();
    if (fault.empty()) fault = FindFault(level);
    if (!fault.empty()) return std::nullopt;
    return level;
}

// Meant for a text that ReadLevelText accepts: faults land in a local text that is not passed on,
// and a number that can't be read becomes 0. The last guide and the last hardness win, while the
// easier steps are collected in their order.
LevelNotes ReadLevelNotes(std::string_view text) {
    LevelNotes notes;
    std::istringstream lines{std::string(text)};
    std::string fault;
    for (std::string line; std::getline(lines, line);) {
        const Words words = SplitWords(line);
        // The words are joined by single spaces, so wider gaps in the text are lost, as is
        // everything behind a '#'.
        if (!words.empty() && words[0] == "guide")
            notes.guide = fmt::format("{}", fmt::join(words.begin() + 1, words.end(), " "));
        Reader reader(words, 1, fault);
        if (words.empty() || (words[0] != "hard" && words[0] != "easier")) continue;
        const int first = reader.TakeNumber();
        if (words[0] == "hard") notes.hardness = first;
        else notes.easier.push_back({first, reader.TakeNumber()});
    }
    return notes;
}

int GetCalmTimer(int moves) {
    constexpr int bought = 20, longest = 99; // more than two digits don't fit on a bomb
    // 25 moves give 45, and from 79 moves on it stays at 99.
    return std::min(moves + bought, longest);
}

// Changes its own copy and returns it. `moves` replaces the move limit and isn't added to it.
LevelFile MakeEasier(LevelFile level, int moves) {
    level.mMoveLimit = moves;
    // Timers are only ever raised: with 25 moves a bomb at 9 goes to 45, and one at 60 stays.
    for (LevelFileCell& cell : level.mCells)
        if (cell.GetItemType() == EItemType::timeBomb)
            cell.mTimer = std::max(cell.mTimer, std::uint8_t(GetCalmTimer(moves)));
    return level;
}

// Throws the fault as a std::runtime_error, so callers get a level or an exception and no empty
// result.
LevelFile DrawLevel(std::string_view text) {
    std::string fault;
    std::optional<LevelFile> level = ReadLevelText(text, fault);
    if (!level) throw std::runtime_error(fault);
    return *std::move(level);
}
