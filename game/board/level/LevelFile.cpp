// A level file holds cell records of 44 bytes, two texts (a line for each goal, and one for each row of the drop table)
// and six numbers.
#include "game/board/level/LevelFile.h"

#include "engine/base/ByteBuffer.h"
#include "engine/base/Strings.h"
#include "game/board/records/ItemKinds.h"

#include <fmt/format.h>

namespace {

// Has to match what ReadCell takes for one cell: 32 bytes for the fields in ForEachField and 12
// for the three reserved ints. ReadLevelFile tests the number of cells with it.
constexpr int cellBytes = 44;

using Fields = std::vector<std::string_view>;

// A field that is missing or no number at all is a fault of the whole text.
bool ToInt(const Fields& fields, std::size_t index, int& value) {
    // On a fault `value` keeps what it held before. An index behind the last field is a fault like
    // a word that is no number.
    const std::optional<int> number = index < fields.size() ? ParseInt(fields[index]) : std::nullopt;
    value = number.value_or(value);
    return number.has_value();
}

// Calls take for each line that is not empty, until it says false; then the text is damaged.
template <class Take>
bool ForEachLine(std::string_view text, const Take& take) {
    for (std::string_view line : Split(text, '\n')) {
        // With Windows line ends a '\r' is left on each line. It would stick to the last field,
        // and an empty line wouldn't look empty.
        if (line.ends_with('\r')) line.remove_suffix(1);
        if (!line.empty() && !take(Split(line, ','))) return false;
    }
    return true;
}

// Goals of these kinds stay in the list with an amount of 0, where ReadGoalText drops others.
bool MayRequireNothing(EItemType kind) {
    return kind == EItemType::bubble || kind == EItemType::grass || kind == EItemType::gold_element;
}

// Calls `take` for every field of a cell, in the order of the file. Fields are bytes or ints.
template <class Cell, class Take>
void ForEachField(Cell& cell, const Take& take) {
    // Reading and writing both go through this list, so they can't disagree on the order. Moving,
    // adding or removing a field changes the file format, and existing files would be read
    // wrongly.
    take(cell.mX), take(cell.mY);
    take(cell.mOnBoard), take(cell.mBubble), take(cell.mCage), take(cell.mItemType), take(cell.mColor);
    take(cell.mLevel), take(cell.mSize), take(cell.mDir), take(cell.mOpenStatus), take(cell.mTimer);
    take(cell.mRocketType), take(cell.mTeleportId), take(cell.mChains), take(cell.mGrass), take(cell.mChainNet);
}

LevelFileCell ReadCell(ByteBuffer& buffer) {
    LevelFileCell cell;
    // The size of the field's type picks between a byte and an int, so a new type in LevelFileCell
    // changes the format too.
    const auto read = [&](auto& field) {
        if constexpr (sizeof field == 1) buffer.ReadByte(field);
        else buffer.ReadInt(field);
    };
    ForEachField(cell, read);
    // These have to be taken from the buffer, though nobody keeps them, or the next cell would
    // begin 12 bytes too early.
    for (int reserved = 0; reserved < 3; ++reserved) {
        int unused;
        buffer.ReadInt(unused);
    }
    return cell;
}

void WriteCell(ByteBuffer& buffer, const LevelFileCell& cell) {
    ForEachField(cell, [&](const auto& field) {
        if constexpr (sizeof field == 1) buffer.WriteByte(field);
        else buffer.WriteInt(field);
    });
    // Whatever a file held here is not kept: it comes back as 0.
    for (int reserved = 0; reserved < 3; ++reserved) buffer.WriteInt(0);
}

} // namespace

// Adds to `targets` without clearing it. When a line is damaged, the goals before it are already
// in there.
bool ReadGoalText(std::string_view text, std::vector<LevelTarget>& targets, GoalLines lines) {
    return ForEachLine(text, [&](const Fields& fields) {
        LevelTarget target;
        // An empty place for a goal. With GoalLines::All it becomes a default target, so the
        // places of the other goals stay the same.
        if (fields[0] == "none") {
            if (lines == GoalLines::All) targets.push_back(target);
            return true;
        }
        // A line holds kind, colour and amount, so it needs at least three fields; what follows
        // them is ignored.
        if (fields.size() < 2 || !ToInt(fields, 2, target.mRequired)) return false;
        target.mItemType = ParseItemType(fields[0]);
        target.mColor = ParseColorType(fields[1]);
        // With ThatCount, a box goal of 0 is left out, while a grass goal of 0 stays.
        if (lines == GoalLines::All || target.mRequired > 0 || MayRequireNothing(target.mItemType))
            targets.push_back(target);
        return true;
    });
}

bool ReadDropText(std::string_view text, std::vector<DropInfo>& drops) {
    return ForEachLine(text, [&](const Fields& fields) {
        DropInfo drop;
        // A line holds kind, colour, level and weight. Once field 3 is known to be there, fields 0
        // and 1 can be read below without a test.
        if (!ToInt(fields, 2, drop.mLevel) || !ToInt(fields, 3, drop.mWeight)) return false;
        if (drop.mLevel < 0 || drop.mLevel > 255) return false;
        drop.mItemType = ParseItemType(fields[0]);
        drop.mColor = ParseColorType(fields[1]);
        // Rows without weight are dropped, so they are gone when the level is written again.
        if (drop.mWeight > 0) drops.push_back(drop);
        return true;
    });
}

std::string WriteGoalText(const std::vector<LevelTarget>& targets) {
    std::string text;
    for (const LevelTarget& target : targets)
        text += fmt::format("{},{},{},\n", GetName(target.mItemType), GetName(target.mColor), target.mRequired);
    return text;
}

std::string WriteDropText(const std::vector<DropInfo>& drops) {
    std::string text;
    for (const DropInfo& drop : drops)
        text += fmt::format("{},{},{},{},\n", GetName(drop.mItemType), GetName(drop.mColor), drop.mLevel, drop.mWeight);
    return text;
}

// Gives a level and an empty fault, or nothing and the reason. The parts have to be read in the
// order of the file, as each begins where the last one ended.
std::optional<LevelFile> ReadLevelFile(std::string bytes, std::string& fault, GoalLines lines) {
    ByteBuffer buffer;
    buffer.SetBytes(std::move(bytes));
    const auto refuse = [&](std::string_view why) {
        fault = why;
        return std::nullopt;
    };

    int count = 0;
    if (buffer.GetBytesLeft() < 4) return refuse("the file is too short");
    buffer.ReadInt(count);
    // Dividing can't overflow, as count * 44 could. With 100 bytes left, 2 cells pass and 3 don't,
    // so a wrong number can't make the reserve below larger than the file warrants.
    if (count < 0 || count > buffer.GetBytesLeft() / cellBytes) return refuse("it has fewer cells than it says");
    LevelFile level;
    level.mCells.reserve(std::size_t(count));
    while (count--) level.mCells.push_back(ReadCell(buffer));

    std::string targets, drops;
    if (!buffer.ReadString(targets) || !buffer.ReadString(drops)) return refuse("its texts are cut off");
    if (!ReadGoalText(targets, level.mTargets, lines)) return refuse("a line of its goals can't be read");
    if (!ReadDropText(drops, level.mDrops)) return refuse("a line of its drop table can't be read");

    for (int* number : {&level.mMoveLimit, &level.mStarScore1, &level.mStarScore2, &level.mStarScore3})
        if (!buffer.ReadInt(*number)) return refuse("it ends before the move limit and the scores");
    buffer.ReadInt(level.mEarlyDropMoves); // these two may be missing
    buffer.ReadInt(level.mReserved);

    // Reading only makes sure that the file is whole; whether the level can be played is decided
    // here. On success this also clears what `fault` held before.
    fault = FindFault(level);
    if (!fault.empty()) return std::nullopt;
    return level;
}

// Writes the parts in the order in which ReadLevelFile takes them. It doesn't ask FindFault, so a
// level that couldn't be read back is written all the same.
std::string WriteLevelFile(const LevelFile& level) {
    ByteBuffer buffer;
    buffer.Allocate(ByteBuffer::LargestFile);
    buffer.WriteInt(int(level.mCells.size()));
    for (const LevelFileCell& cell : level.mCells) WriteCell(buffer, cell);
    buffer.WriteString(WriteGoalText(level.mTargets));
    buffer.WriteString(WriteDropText(level.mDrops));
    for (const int number : {level.mMoveLimit, level.mStarScore1, level.mStarScore2, level.mStarScore3,
                             level.mEarlyDropMoves, level.mReserved})
        buffer.WriteInt(number);
    // A failed write makes the whole result empty, so that no half file gets saved.
    return buffer.HasFailed() ? std::string() : buffer.ToBytes();
}
