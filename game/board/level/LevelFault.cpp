// Finds what would make a level unplayable. The level tools ask this, too, before they save.
#include "game/board/level/LevelFile.h"
#include "game/board/records/Grid.h"
#include "game/board/records/ItemKinds.h"
#include "game/board/records/ItemTraits.h"

#include <fmt/format.h>

#include <algorithm>
#include <cstdint>

namespace {

constexpr int highestRow = 300; // what waits above the board lies up there
// The last kind a goal may have; autoMax itself is refused.
constexpr auto lastKind = EItemType(int(EItemType::autoMax) - 1);

// Tests a raw number from a file against the range of an enum, from 0 up to and including last.
template <class Value>
bool IsOneOf(int value, Value last) {
    return value >= 0 && value <= int(last);
}

// Returns the first fault as the end of a sentence; FindBoardFault puts the position in front. The
// raw numbers are checked here because reading a file takes them over unchecked.
std::string FindCellFault(const LevelFileCell& cell) {
    // Cells of the board have to fit into a Grid, as FindBoardFault uses their position to look
    // things up there. Other cells are never noted in one, so they may wait as high as row 299.
    if (cell.mX < 0 || cell.mX >= Grid<int>::size || cell.mY < 0 ||
        cell.mY >= (cell.mOnBoard == 1 ? Grid<int>::size : highestRow))
        return "lies outside the grid";
    if (!IsOneOf(cell.mTeleportId, TeleportId::out_15)) return "has an unknown gate";
    // An empty cell is done here: its colour, size and the other fields of a piece don't matter.
    if (cell.mItemType == int(EItemType::none)) return "";
    if (!IsPiece(cell.GetItemType())) return "holds something that is no piece";
    if (!IsOneOf(cell.mColor, EColorType::autoMax) || !IsOneOf(cell.mDir, EDir::left) ||
        !IsOneOf(cell.mOpenStatus, EOpenStatus::close) || !IsOneOf(cell.mRocketType, ERocketType::randomDir))
        return "holds a piece with an unknown colour, direction or state";
    if (cell.mSize < 1 || cell.mSize > 3) return "holds a piece of impossible size";
    // The range test above lets 0 through, as other pieces need no direction.
    if (cell.GetItemType() == EItemType::big_rocket && cell.mDir == 0) return "holds a rocket without a direction";
    return "";
}

// Notes the cells of a piece. False where another one lies already.
bool LayDown(const LevelFileCell& piece, Grid<std::uint8_t>& covered) {
    const BoardBorder place = GetFootprint(piece);
    bool isFree = true;
    for (int x = place.mMinX; x <= place.mMaxX; ++x)
        for (int y = place.mMinY; y <= place.mMaxY; ++y) {
            // Goes on after a clash, so that the whole footprint is noted in any case.
            isFree &= !covered.Get(x, y);
            covered.Set(x, y, 1);
        }
    return isFree;
}

// Stops at the first cell with a fault and names its place, as in "its cell 47, 45 is there
// twice".
std::string FindBoardFault(const std::vector<LevelFileCell>& cells) {
    Grid<std::uint8_t> known, covered;
    bool hasBoard = false;
    for (const LevelFileCell& cell : cells) {
        std::string fault = FindCellFault(cell);
        // Only sound cells of the board reach the two grids; FindCellFault has to run first, since
        // it makes sure that the position lies inside them. Cells off the board may share a place
        // without a fault.
        if (fault.empty() && cell.mOnBoard == 1) {
            hasBoard = true;
            // `known` notes the cells themselves and `covered` what their pieces lie on, since a
            // large piece covers cells that have records of their own.
            if (known.Get(cell.mX, cell.mY)) fault = "is there twice";
            known.Set(cell.mX, cell.mY, 1);
            if (cell.mItemType != 0 && !LayDown(cell, covered)) fault = "holds a piece that lies on another one";
        }
        if (!fault.empty()) return fmt::format("its cell {}, {} {}", cell.mX, cell.mY, fault);
    }
    // An empty list of cells ends here too.
    return hasBoard ? "" : "it has no board";
}

std::string FindTargetFault(const std::vector<LevelTarget>& targets) {
    const auto isGold = [](const LevelTarget& target) { return target.mItemType == EItemType::gold_element; };
    for (const LevelTarget& target : targets)
        if (!IsOneOf(int(target.mItemType), lastKind)) return "it has a goal of an unknown kind";
    // all_of is true for an empty list, so a level without goals is refused as well. A goal of
    // gold_element lets the level through even when it requires nothing.
    if (std::ranges::none_of(targets, isGold) && std::ranges::all_of(targets, &LevelTarget::IsMet))
        return "it has no goal, so it would be won at once";
    return "";
}

bool HasFixedPlace(EItemType kind) { // it lies along several cells
    return kind == EItemType::big_rocket || IsIceBreaker(kind);
}

// Whether a piece leaves the board by itself and so makes room for the next. Where nothing else falls in, the board
// never comes to rest.
bool Leaves(const DropInfo& drop) {
    using enum EItemType;
    constexpr EItemType leaving[] = {bear, helicopter, bird, oven, birdHouse};
    // A row without weight counts as leaving, so it can't be the one that makes a table
    // acceptable.
    return drop.mWeight <= 0 || std::ranges::find(leaving, drop.mItemType) != std::end(leaving);
}

std::string FindDropFault(const LevelFile& level) {
    // Wider than the weights, since a long table could overflow an int before the sum is compared
    // with the limit.
    std::int64_t total = 0;
    for (const DropInfo& drop : level.mDrops) {
        // The kind is checked first, so a default item is only created for a real piece. It has to
        // have size 1, as a piece that falls in takes one cell.
        if (!IsPiece(drop.mItemType) || HasFixedPlace(drop.mItemType) || CreateDefaultItem(drop.mItemType).mSize != 1)
            return "something in its drop table can't fall in";
        total += drop.mWeight;
    }
    if (total > 100'000'000) return "the weights of its drop table are too large";
    // all_of is also true for an empty table, which is allowed, hence the first test.
    if (!level.mDrops.empty() && std::ranges::all_of(level.mDrops, Leaves))
        return "nothing in its drop table stays on the board";
    // Early moves draw from the first three rows: a booster there would come so often that boosters set off each other
    // without end.
    const auto isBooster = [](const DropInfo& drop) { return drop.mItemType < EItemType::cube; };
    // The end of the first three rows, or of the table when it is shorter: with 2 rows it is
    // mDrops.end().
    const auto earlyDrops = level.mDrops.begin() + std::min<std::ptrdiff_t>(3, std::ssize(level.mDrops));
    if (level.mEarlyDropMoves > 0 && std::any_of(level.mDrops.begin(), earlyDrops, isBooster))
        return "one of the first three rows of its drop table is a booster, and early moves draw only from these";
    // The second test again lets an empty table pass.
    if (level.mEarlyDropMoves > 0 && earlyDrops != level.mDrops.begin() &&
        std::all_of(level.mDrops.begin(), earlyDrops, Leaves))
        return "nothing in the first three rows of its drop table stays on the board, and early moves draw only from "
               "these";
    return "";
}

} // namespace

// Returns only the first fault, in the order cells, goals, drop table, moves. A move limit of 0
// passes, and ReadLevelFile and ReadLevelText both refuse what this finds.
std::string FindFault(const LevelFile& level) {
    std::string fault = FindBoardFault(level.mCells);
    if (fault.empty()) fault = FindTargetFault(level.mTargets);
    if (fault.empty()) fault = FindDropFault(level);
    if (fault.empty() && level.mMoveLimit < 0) fault = "its move limit is below 0";
    return fault;
}
