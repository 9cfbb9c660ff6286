// Draws until a board is new, and unlike its neighbours.
#include "tools/levels/maker/Drafts.h"

#include "game/board/LevelCheck.h"

#include <fmt/format.h>
#include <fmt/ranges.h>

#include <algorithm>

static constexpr std::size_t neighbours = 6; // so many levels share no trait
static constexpr int mostTries = 60;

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

std::vector<Draft> DraftMaker::Make(const LevelPlan& plan, std::size_t count) {
    std::vector<Draft> drafts;
    std::vector<std::string> traits;
    for (int attempt = 0; attempt < mostTries && drafts.size() < count; ++attempt) {
        const std::uint64_t seed = std::uint64_t(plan.number) * 1000 + std::uint64_t(attempt);
        Random random(~seed);
        const Idea* const company = ChooseCompany(mIdeas, plan, random);
        if (plan.main->needsGoal && !company && plan.main->place != "fuel") continue;
        std::optional<Draft> draft = Composer(mIdeas, seed).Compose(*plan.main, company, plan.wins, plan.isFirst);
        if (!draft || mBoards.contains(DescribeBoard(draft->level, false))) continue;
        const auto isAlike = [&](const std::vector<std::string>& others) {
            return std::ranges::find_first_of(others, draft->traits) != others.end();
        };
        if (attempt < mostTries / 2 && std::ranges::any_of(mNeighbours, isAlike)) continue;
        Take(draft->level);
        if (drafts.size() < usualDrafts) traits.insert(traits.end(), draft->traits.begin(), draft->traits.end());
        drafts.push_back(std::move(*draft));
    }
    mNeighbours.push_back(std::move(traits));
    if (mNeighbours.size() > neighbours) mNeighbours.erase(mNeighbours.begin());
    return drafts;
}
