// All levels of the game: each can be read, is as a good level should be, and has a board of its own.
#include "engine/base/Assets.h"
#include "engine/base/File.h"
#include "game/app/levels/LevelFiles.h"
#include "game/app/levels/ProgressManager.h"
#include "game/board/level/LevelCheck.h"
#include "game/board/level/LevelText.h"
#include "game/board/records/ItemKinds.h"
#include "tools/levels/maker/Drafts.h"
#include "tools/levels/maker/Judge.h"

#include <gtest/gtest.h>

#include <map>
#include <set>

namespace {

const std::filesystem::path& GetFolder() {
    static const std::filesystem::path folder = Assets::Find("levels/0001.txt").parent_path();
    return folder;
}

// What a player notices first of a level: the board's outline, and the first goal.
std::string GetLook(const LevelFile& level) {
    const BoardBorder border = LevelCheck::FindBorder(level.mCells);
    std::set<std::pair<int, int>> cells;
    for (const LevelFileCell& cell : level.mCells)
        if (cell.mOnBoard) cells.insert({cell.mX - border.mMinX, cell.mY - border.mMinY});
    std::string look = fmt::format("{}", level.mTargets.empty() ? 0 : int(level.mTargets[0].mItemType));
    for (const auto& [x, y] : cells) look += fmt::format(" {}{}", x, y);
    return look;
}

// A player who buys five moves, even twice, shall not lose them to a time bomb, nor the offer with the last move.
bool HasBombAtTheEnd(const LevelFile& level) {
    return std::ranges::any_of(level.mCells, [&](const LevelFileCell& cell) {
        return cell.GetItemType() == EItemType::timeBomb && cell.mTimer >= level.mMoveLimit - 1 &&
               cell.mTimer < level.mMoveLimit + 10;
    });
}

// Something has to fall in, or a player who has tapped away all cubes sits before an empty board.
bool LetsCubesIn(const LevelFile& level) {
    std::map<int, const LevelFileCell*> tops; // of the columns
    for (const LevelFileCell& cell : level.mCells) {
        const LevelFileCell*& top = tops[cell.mX];
        if (cell.mOnBoard == 1 && (!top || cell.mY > top->mY)) top = &cell;
    }
    return std::ranges::any_of(tops, [](const auto& column) {
        return column.second && CreateDefaultItem(column.second->GetItemType()).mCanFall;
    });
}

bool IsTimed(int number) { return number > 21000; } // it has a clock instead of moves, and goals without end

} // namespace

TEST(Levels, AreAsTheyShouldBe) {
    std::set<std::string> boards;
    int count = 0;
    for (const auto& entry : std::filesystem::directory_iterator(GetFolder())) {
        const int number = std::atoi(entry.path().stem().c_str());
        if (number == 0 || IsTimed(number)) continue;
        const std::string text = ReadFile(entry.path()).value_or("");
        std::string fault;
        const auto level = ReadLevelText(text, fault);
        ASSERT_TRUE(level) << number << ": " << fault;
        EXPECT_EQ(LevelCheck::FindFlaws(*level), std::vector<std::string>()) << number;
        EXPECT_GT(level->mMoveLimit, 0) << number;
        EXPECT_FALSE(HasBombAtTheEnd(*level)) << number;
        EXPECT_TRUE(LetsCubesIn(*level)) << number;
        const std::string name = entry.path().stem();
        if (name.find('_') != name.npos) continue; // an easier board, which may be like the level's own

        int fails = 0, moves = level->mMoveLimit;
        for (const auto& [nextFails, nextMoves] : ReadLevelNotes(text).easier) {
            EXPECT_GT(nextFails, fails) << number;
            EXPECT_GT(nextMoves, moves) << number;
            fails = nextFails, moves = nextMoves;
        }
        count += number <= ProgressManager::LevelCount;
        if (number <= 20) continue; // the first ones share the empty field
        EXPECT_TRUE(boards.insert(DescribeBoard(*level, false)).second) << number << " is like another one";
        boards.insert(DescribeBoard(*level, true));
    }
    EXPECT_EQ(count, ProgressManager::LevelCount);
}

TEST(Levels, GetEasierAfterFails) {
    for (const std::string name : {"qv_level_0046", "qv_level_0886"}) { // the second one has time bombs
        std::string fault;
        const auto level = ReadLevelFile(LevelFiles::Read(name).value_or(""), fault);
        const auto easier = ReadLevelFile(LevelFiles::Read(name + "_6").value_or(""), fault);
        ASSERT_TRUE(level && easier) << fault;
        EXPECT_GT(easier->mMoveLimit, level->mMoveLimit);
        EXPECT_EQ(easier->mStarScore1, level->mStarScore1);
        EXPECT_EQ(DescribeBoard(*easier, false), DescribeBoard(*level, false));
        for (const LevelFileCell& cell : easier->mCells)
            EXPECT_TRUE(cell.GetItemType() != EItemType::timeBomb || cell.mTimer > easier->mMoveLimit + 10) << name;
    }
}

TEST(Levels, DifferFromTheirNeighbors) {
    std::string before;
    for (int number = 1; number <= ProgressManager::LevelCount; ++number) {
        const std::string look =
            GetLook(DrawLevel(ReadFile(GetFolder() / fmt::format("{:04}.txt", number)).value_or("")));
        EXPECT_NE(look, before) << number;
        before = look;
    }
}

// The maker finds a place for every piece, and the same one each time.
TEST(Levels, CanBeMadeAgain) {
    const Ideas ideas(GetFolder() / "../../tools/levels/ideas");
    std::set<const Idea*> seen;
    for (const LevelPlan& plan : PlanLevels(ideas)) {
        if (!seen.insert(plan.main).second) continue;
        const std::vector<Draft> drafts = DraftMaker(ideas).Make(plan, 2), again = DraftMaker(ideas).Make(plan, 2);
        ASSERT_EQ(drafts.size(), 2u) << plan.main->name;
        EXPECT_EQ(WriteLevelText(drafts[1].level), WriteLevelText(again[1].level)) << plan.main->name;
    }
    EXPECT_EQ(seen.size(), ideas.pieces.size());
}

// A piece, or two that never stood together before.
TEST(Levels, BringSomethingNewInEveryChapter) {
    const Ideas ideas(GetFolder() / "../../tools/levels/ideas");
    std::set<std::set<const Idea*>> met;
    int last = 0;
    for (const LevelPlan& plan : PlanLevels(ideas)) {
        if (plan.IsForEvents()) continue;
        std::set<const Idea*> cast(plan.company.begin(), plan.company.end());
        cast.insert(plan.main);
        for (const Idea* const idea : cast) EXPECT_LE(idea->level, plan.number) << idea->name;
        const bool isNew = met.insert(cast).second;
        if (plan.IsSpoken()) {
            EXPECT_TRUE(isNew) << plan.number;
            last = plan.number;
        }
        EXPECT_LT(plan.number - last, 21) << plan.number;
    }
}

TEST(Levels, TellHowNearTheLosersCame) {
    Verdict verdict;
    verdict.moves = {10, 12, 20, 21, 25, 26, 41, Verdict::endless, Verdict::endless};
    verdict.failed = 1; // a bomb went off
    EXPECT_DOUBLE_EQ(verdict.GetLosers(20, Verdict::close), 0.4);
    EXPECT_DOUBLE_EQ(verdict.GetLosers(20, Verdict::far), 0.6);
    EXPECT_DOUBLE_EQ(verdict.GetLosers(41, Verdict::close), 0);
}
