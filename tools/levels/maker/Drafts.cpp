/*
 * Composes drafts for a level and keeps those that differ enough from the levels it knows. Known
 * levels come in through Take, which stores their boards as text and, if a number is given, their
 * features too. Make then checks each new draft against both: an equal board is refused whatever
 * its number, a similar one only near its own number. Levels must therefore be taken before Make
 * is called for their neighbors.
 */
#include "tools/levels/maker/Drafts.h"

#include "game/board/level/LevelCheck.h"

#include <fmt/format.h>
#include <fmt/ranges.h>

#include <algorithm>

// Two boards are the same if their texts are. Places count from the border and the cells are
// sorted, so neither an offset nor the order in the file matters.
std::string DescribeBoard(const LevelFile& level, bool isMirrored) {
    const BoardBorder border = LevelCheck::FindBorder(level.mCells);
    std::vector<std::string> cells;
    for (const LevelFileCell& cell : level.mCells) {
        // A wide cell is placed by its left edge, so its size counts when mirrored: on columns 0
        // to 8 one of size 2 at 2 moves to 5.
        const int x = isMirrored ? border.mMaxX - cell.mX - cell.mSize + 1 : cell.mX - border.mMinX;
        const bool isCube = cell.GetItemType() == EItemType::cube;
        cells.push_back(fmt::format("{} {} {} {} {} {} {} {} {} {} {}", x, cell.mY - border.mMinY, cell.mOnBoard,
                                    cell.mItemType, isCube ? 0 : cell.mLevel, cell.mCage, cell.mChains, cell.mGrass,
                                    cell.mChainNet, cell.mBubble, cell.mTeleportId));
    }
    std::ranges::sort(cells);
    return fmt::format("{}", fmt::join(cells, ","));
}

void DraftMaker::Take(const LevelFile& level) {
    // With both ways round stored, Make has to look up a draft only once.
    mBoards.insert(DescribeBoard(level, false));
    mBoards.insert(DescribeBoard(level, true));
}

void DraftMaker::Take(const LevelFile& level, int number) {
    Take(level);
    mNeighbors[number] = FindFeatures(level);
}

DraftMaker::Features DraftMaker::FindFeatures(const LevelFile& level) {
    const BoardBorder border = LevelCheck::FindBorder(level.mCells);
    Features features;
    // Every place starts as a hole, and cells on the board erase theirs. What remains are the
    // holes, beside pieces and covered cubes; plain cubes leave no trace.
    for (int x = 0; x <= border.mMaxX - border.mMinX; ++x)
        for (int y = 0; y <= border.mMaxY - border.mMinY; ++y) features.insert(fmt::format("{} {}", x, y));
    for (const LevelFileCell& cell : level.mCells) {
        if (cell.mOnBoard != 1) continue;
        const std::string place = fmt::format("{} {}", cell.mX - border.mMinX, cell.mY - border.mMinY);
        features.erase(place);
        const int covers = cell.mCage + cell.mChains + cell.mGrass + cell.mChainNet + cell.mBubble;
        if (cell.GetItemType() != EItemType::cube || covers > 0)
            features.insert(fmt::format("{} {} {}", place, cell.mItemType, covers));
    }
    return features;
}

// Whether a level within a chapter's length has more than half of what catches the eye in common with this one.
bool DraftMaker::HasTwin(const LevelFile& level, int number) const {
    constexpr int near = 20;
    const Features features = FindFeatures(level);
    return std::any_of(
        mNeighbors.lower_bound(number - near), mNeighbors.upper_bound(number + near), [&](const auto& neighbor) {
            const auto& [other, its] = neighbor;
            const auto same =
                std::ranges::count_if(features, [&](const std::string& feature) { return its.contains(feature); });
            // The right side is the number of different features in both. Of 30 and 30, 20 in
            // common are not enough (40 against 40), but 21 are (42 against 39).
            return other != number && 2 * same > std::ssize(features) + std::ssize(its) - same;
        });
}

std::vector<Draft> DraftMaker::Make(const LevelPlan& plan, std::size_t count, int turn) {
    std::vector<Draft> drafts;
    const int mostTries = 150 * std::max(10, int(count));
    for (int attempt = 0; attempt < mostTries && drafts.size() < count; ++attempt) {
        // In the second, less strict half a quarter is enough: of 24 wanted, 7 end the search. The
        // result can be shorter than count, even empty.
        if (attempt > mostTries / 2 && drafts.size() > std::max<std::size_t>(1, count / 4))
            break; // no need to be less strict
        Composer composer(mIdeas, std::uint64_t(plan.number) * 100000 + std::uint64_t(turn * 30000 + attempt));
        std::optional<Draft> draft = composer.Compose(plan, attempt < mostTries / 2);
        if (!draft || mBoards.contains(DescribeBoard(draft->level, false)) || HasTwin(draft->level, plan.number))
            continue;
        // Must come before the move, which empties the draft. Without a number it bars only equal
        // and mirrored boards, so drafts of one level may still resemble each other.
        Take(draft->level);
        drafts.push_back(std::move(*draft));
    }
    return drafts;
}
