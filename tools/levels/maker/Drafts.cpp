// Draws until there are enough of them.
#include "tools/levels/maker/Drafts.h"

#include "game/board/LevelCheck.h"

#include <fmt/format.h>
#include <fmt/ranges.h>

#include <algorithm>

std::string DescribeBoard(const LevelFile& level, bool isMirrored) {
    const BoardBorder border = LevelCheck::FindBorder(level.mCells);
    std::vector<std::string> cells;
    for (const LevelFileCell& cell : level.mCells) {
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
    mBoards.insert(DescribeBoard(level, false));
    mBoards.insert(DescribeBoard(level, true));
}

std::vector<Draft> DraftMaker::Make(const LevelPlan& plan, std::size_t count, int turn) {
    std::vector<Draft> drafts;
    const int mostTries = 150 * std::max(10, int(count));
    for (int attempt = 0; attempt < mostTries && drafts.size() < count; ++attempt) {
        if (attempt > mostTries / 2 && drafts.size() > std::max<std::size_t>(1, count / 4))
            break; // no need to be less strict
        Composer composer(mIdeas, std::uint64_t(plan.number) * 100000 + std::uint64_t(turn * 30000 + attempt));
        std::optional<Draft> draft = composer.Compose(plan, attempt < mostTries / 2);
        if (!draft || mBoards.contains(DescribeBoard(draft->level, false))) continue;
        Take(draft->level);
        drafts.push_back(std::move(*draft));
    }
    return drafts;
}
