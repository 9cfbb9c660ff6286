/*
 * Judges a level by counting what its cells hold and comparing that with its goals and a few
 * limits. FindFlaws goes through the cells, the goals and the numbers, and collects a sentence for
 * each thing out of line, so one level can have several. GetAmount says what a goal should ask
 * for, and falls back on CountOffered, which adds up CountCell over the cells. The functions share
 * no state and don't change the level, so they can be called in any order.
 */
#include "game/board/level/LevelCheck.h"

#include "game/board/records/ItemKinds.h"
#include "game/board/records/ItemTraits.h"

#include <fmt/format.h>

#include <algorithm>
#include <climits>

using Cells = std::vector<LevelFileCell>;

// How often a cell counts for a goal of this kind.
static int CountCell(const LevelFileCell& cell, EItemType goal, EColorType color) {
    using enum EItemType;
    const EItemType kind = cell.GetItemType();
    switch (goal) {
        // Covers and grounds have fields of their own, so these goals count a cell whatever piece
        // it holds, even none.
        case cage: return cell.mCage != 0;
        // The two add up: a bubbleContainer in a cell with mBubble set counts 1 + 5 = 6.
        case bubble: return (cell.mBubble != 0) + (kind == bubbleContainer ? 5 : 0);
        case chains: return cell.mChains != 0;
        case grass: return cell.mGrass > 0;
        case chainNet: return cell.mChainNet > 0;
        case ball: return kind == ball ? 1 : kind == ball_basket ? 2 : 0;
        case ice_breaker_up: return IsIceBreaker(kind);
        default: break;
    }
    // From here on a cell counts only when it holds the very kind asked for.
    if (kind != goal) return 0;
    // True when both are coloured or both are plain: a red box counts for a goal of blue boxes,
    // but not for one without a colour.
    const bool isSameSort = (cell.mColor != 0) == (color != EColorType::none);
    switch (goal) {
        case balloon:
        case box: return isSameSort;
        case bowling: return isSameSort ? 10 : 0;
        case huoJian:
        case dieHanTa:
        case paint_box: return 4;
        case gold_box: return 6;
        case colorChange_3_3:
        case nuclear_device: return 8;
        case can_group: return 9;
        default: return 1;
    }
}

int LevelCheck::CountOffered(const Cells& cells, EItemType goal, EColorType color) {
    int count = 0;
    for (const LevelFileCell& cell : cells) count += CountCell(cell, goal, color);
    return count;
}

// The last argument is a projection: it hands the lambda each cell's kind instead of the cell.
// Cells off the board are searched too.
bool LevelCheck::Holds(const Cells& cells, std::initializer_list<EItemType> anyOfThese) {
    return std::ranges::any_of(
        cells, [&](EItemType kind) { return std::ranges::count(anyOfThese, kind) > 0; }, &LevelFileCell::GetItemType);
}

// Where the source of a kind is there, this returns mRequired itself, so FindFlaws sees no
// difference whatever the goal asks for. Without the source the amount is 0, and a goal of 5
// pencils becomes a flaw.
int LevelCheck::GetAmount(const Cells& cells, const LevelTarget& goal) {
    using enum EItemType;
    const int asked = goal.mRequired;
    switch (goal.mItemType) {
        case cube:
        case gold_element: return asked;
        case pencil: return Holds(cells, {pencil_box}) ? asked : 0;
        case bread: return Holds(cells, {breadMachine}) ? asked : 0;
        case cake: return Holds(cells, {oven}) ? asked : 0;
        case bubble:
            // Without a cannon the bubbles in the cells are counted, as for other goals.
            if (Holds(cells, {bubbleCannon_left, bubbleCannon_right})) return asked;
            break;
        case balloon:
            // A launcher settles only a goal without a colour. For a coloured one the balloons in
            // the cells still have to match.
            if (goal.mColor == EColorType::none && Holds(cells, {balloonLauncher_left, balloonLauncher_right}))
                return asked;
            break;
        default: break;
    }
    return CountOffered(cells, goal.mItemType, goal.mColor);
}

bool LevelCheck::IsForbidden(EItemType kind) {
    return kind == EItemType::bowling || kind == EItemType::birdHouse || kind == EItemType::mouse;
}

bool LevelCheck::MustBeAnyColor(EItemType goal) {
    using enum EItemType;
    constexpr EItemType kinds[] = {paintedEggshell, magicPotion, huoJian,        dieHanTa,
                                   timeBomb,        paint_box,   colorChange_3_3};
    return std::ranges::count(kinds, goal) > 0;
}

BoardBorder LevelCheck::FindBorder(const Cells& cells) {
    // Starts inside out, so the first cell of the board sets all four sides. Without such a cell
    // the minima stay at INT_MAX and the maxima at INT_MIN.
    BoardBorder border{INT_MAX, INT_MIN, INT_MAX, INT_MIN};
    for (const LevelFileCell& cell : cells) {
        if (cell.mOnBoard != 1) continue;
        border = {std::min(border.mMinX, cell.mX), std::max(border.mMaxX, cell.mX), std::min(border.mMinY, cell.mY),
                  std::max(border.mMaxY, cell.mY)};
    }
    return border;
}

int LevelCheck::CountCubes(const Cells& cells) {
    return int(std::ranges::count_if(
        cells, [](const LevelFileCell& cell) { return cell.mOnBoard == 1 && cell.GetItemType() == EItemType::cube; }));
}

bool LevelCheck::HasGates(const Cells& cells) {
    return std::ranges::any_of(cells, [](const LevelFileCell& cell) { return cell.mTeleportId != 0; });
}

bool LevelCheck::HasLaterPages(const Cells& cells) {
    // Rows count upwards, so later pages have a lower mY than the board's lowest row.
    const int bottom = FindBorder(cells).mMinY;
    return std::ranges::any_of(cells,
                               [&](const LevelFileCell& cell) { return cell.mOnBoard != 1 && cell.mY < bottom; });
}

static bool FitsOnBoard(const LevelFileCell& piece, const Cells& cells) {
    // Compares the board cells under the piece with its area: a footprint of 2 x 2 needs 4. A hole
    // has no cell and so lowers the number. This relies on no board cell being listed twice, which
    // FindFault refuses.
    const BoardBorder place = GetFootprint(piece);
    const auto covered = std::ranges::count_if(
        cells, [&](const LevelFileCell& cell) { return cell.mOnBoard == 1 && place.Contains(cell.mX, cell.mY); });
    return covered == (place.mMaxX - place.mMinX + 1) * (place.mMaxY - place.mMinY + 1);
}

std::vector<std::string> LevelCheck::FindFlaws(const LevelFile& level) {
    std::vector<std::string> flaws;
    const Cells& cells = level.mCells;
    for (const LevelFileCell& cell : cells)
        if (IsForbidden(cell.GetItemType()))
            flaws.push_back(fmt::format("it holds {}, which this game doesn't use", GetName(cell.GetItemType())));
    for (const LevelFileCell& cell : cells)
        if (cell.mOnBoard == 1 && cell.mItemType != 0 && !FitsOnBoard(cell, cells))
            flaws.push_back(fmt::format("its {} at {}, {} reaches beyond the board", GetName(cell.GetItemType()),
                                        cell.mX, cell.mY));
    const BoardBorder border = FindBorder(cells);
    // The first test has to come first: without a board the differences below would overflow an
    // int. A board of 9 columns has 8 steps and still passes.
    if (border.mMaxX >= border.mMinX &&
        (border.mMaxX - border.mMinX > mostSteps || border.mMaxY - border.mMinY > mostSteps))
        flaws.push_back(fmt::format("its board is larger than {0} x {0} cells", mostSteps + 1));
    if (level.mTargets.size() > mostGoals) flaws.push_back(fmt::format("it has more than {} goals", mostGoals));
    for (const LevelTarget& goal : level.mTargets) {
        const std::string_view name = GetName(goal.mItemType);
        // Too many are as much of a flaw as too few: a goal of 5 is named with 4 in the cells and
        // also with 6.
        if (const int amount = GetAmount(cells, goal); amount != goal.mRequired)
            flaws.push_back(fmt::format("its goal {} asks for {}, and it holds {}", name, goal.mRequired, amount));
        if (MustBeAnyColor(goal.mItemType) && goal.mColor != EColorType::autoMax)
            flaws.push_back(fmt::format("its goal {} should be autoMax", name));
    }
    if (level.mMoveLimit > mostMoves) flaws.push_back(fmt::format("it has more than {} moves", mostMoves));
    if (CountCubes(cells) < fewestCubes) flaws.push_back(fmt::format("it has fewer than {} cubes", fewestCubes));
    return flaws;
}
