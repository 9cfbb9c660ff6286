// The editor's records: what the mouse does to cells, and that a level comes out as it went in.
#include "game/editor/model/EditorBoard.h"

#include "engine/base/File.h"
#include "game/app/levels/LevelFiles.h"
#include "game/app/levels/ProgressManager.h"
#include "game/board/level/GuideInfo.h"
#include "game/board/level/LevelText.h"
#include "game/editor/LevelFolder.h"

#include <gtest/gtest.h>

#include <algorithm>

namespace {

const CardInfo& FindCard(EItemType kind, int size = 1) {
    return *std::ranges::find_if(GetCards(), [=](const CardInfo& card) {
        return card.GetItemType() == kind && card.mPiece.mSize == size && !card.mIsCellCard && !card.mIsEditCard;
    });
}

class EditorBoardTest : public testing::Test {
protected:
    EditorBoardTest() { board.SetDefaultBoard(); }

    void Apply(const CardInfo& card, int x, int y, bool adds = true) {
        board.ApplyCard(card, x, y, adds);
        board.ClearOutsideBounds();
    }
    EItemType At(int x, int y) const { return board.GetCell(x, y)->GetItemType(); }

    EditorBoard board;
    const CardInfo &cells = GetCards()[0], &eraser = GetCards()[1];
};

} // namespace

TEST_F(EditorBoardTest, EveryLevelOfTheGameComesOutAsItWentIn) {
    int count = 0;
    for (const std::filesystem::path& file : LevelFolder::List(LevelFiles::levelPrefix)) {
        const std::string bytes = ReadFile(file).value_or("");
        std::string fault;
        std::optional<LevelFile> level = ReadLevelFile(bytes, fault, GoalLines::All);
        ASSERT_TRUE(level) << file;
        ASSERT_EQ(board.TakeLevel(*level), "") << file;
        board.ClearOutsideBounds();
        ASSERT_EQ(board.FindSaveFault(), "") << file;
        const std::string saved = WriteLevelFile(board.GetLevel());

        // All that a game sees is the same, but for two scores that nobody uses.
        std::optional<LevelFile> before = ReadLevelFile(bytes, fault), after = ReadLevelFile(saved, fault);
        ASSERT_TRUE(after) << file;
        before->mStarScore1 = before->mStarScore2 = before->mStarScore3;
        ASSERT_TRUE(WriteLevelFile(*before) == WriteLevelFile(*after)) << file;
        ASSERT_EQ(board.TakeLevel(*ReadLevelFile(saved, fault, GoalLines::All)), "");
        ASSERT_TRUE(WriteLevelFile(board.GetLevel()) == saved) << file;
        ++count;
    }
    EXPECT_GT(count, ProgressManager::LevelCount);
}

TEST_F(EditorBoardTest, ANewLevelHasTheSizeThatItsFormatSays) {
    board.mEditorLevelInfo.mTargets[0] = {EItemType::cube, EColorType::red, 30};
    EXPECT_EQ(board.FindSaveFault(), "");
    EXPECT_EQ(WriteLevelFile(board.GetLevel()).size(), 3718u);
}

TEST_F(EditorBoardTest, LargePiecesGoAsAWhole) {
    const CardInfo& device = FindCard(EItemType::nuclear_device, 3);
    Apply(device, 50, 50);
    EXPECT_EQ(board.GetCell(52, 52)->mEditorPos, (CellPos{50, 50}));
    Apply(eraser, 52, 51);
    EXPECT_EQ(At(50, 50), EItemType::none);
    EXPECT_EQ(board.GetCell(52, 52)->mEditorPos, CellPos());

    Apply(device, 46, 45);
    Apply(FindCard(EItemType::cube), 47, 46); // takes the place of all of it
    EXPECT_EQ(At(46, 45), EItemType::none);
    EXPECT_EQ(At(47, 46), EItemType::cube);
}

TEST_F(EditorBoardTest, TheEraserTakesTheUppermostThing) {
    for (const EItemType kind : {EItemType::cube, EItemType::chains, EItemType::grass}) Apply(FindCard(kind), 50, 50);
    Apply(GetCards().back(), 50, 50); // a gate
    const LevelFileCell& cell = *board.GetCell(50, 50);
    const auto left = [&] {
        return (cell.mTeleportId != 0) + (cell.mChains != 0) + cell.mGrass + (cell.mItemType != 0);
    };
    for (int rest = 4; rest > 0; --rest) {
        EXPECT_EQ(left(), rest);
        EXPECT_EQ(cell.mItemType != 0, true);
        Apply(eraser, 50, 50);
    }
    EXPECT_EQ(left(), 0);
}

TEST_F(EditorBoardTest, ThingsWaitOnlyInTheGroups) {
    const CardInfo& cube = FindCard(EItemType::cube);
    Apply(cube, 46, 54);
    EXPECT_EQ(At(46, 54), EItemType::none);
    board.mEditorLevelInfo.mDropGroups = board.mEditorLevelInfo.mScrollGroups = 1;
    for (const int y : {54, 62, 63, 44, 41, 40}) Apply(cube, 46, y);
    EXPECT_EQ(At(46, 62), EItemType::cube);
    EXPECT_EQ(At(46, 63), EItemType::none);
    EXPECT_EQ(At(46, 41), EItemType::cube);
    EXPECT_EQ(At(46, 40), EItemType::none);
    for (int y = 45; y <= 53; ++y) Apply(cells, 46, y, false); // the column goes with what waits there
    EXPECT_EQ(At(46, 62), EItemType::none);

    Apply(cube, 47, 54);
    Apply(cells, 50, 54); // the board grows around it
    EXPECT_EQ(board.GetLevel().mCells.size(), 9u * 8 + 1);
    Apply(cells, 47, 54); // as when a whole row is drawn
    EXPECT_EQ(At(47, 54), EItemType::cube);

    for (int x = 46; x <= 54; ++x)
        for (int y = 45; y <= 54; ++y) Apply(cells, x, y, false);
    EXPECT_TRUE(board.GetLevel().mCells.empty()); // and nothing breaks
    Apply(cells, 50, 50);
    EXPECT_TRUE(board.IsBoardCell(50, 50));
}

TEST_F(EditorBoardTest, TellsWhatIsMissingBeforeItSaves) {
    EditorLevelInfo& level = board.mEditorLevelInfo;
    level.mMoves = level.mTotalScore = 0;
    EXPECT_EQ(board.FindSaveFault(), "未设置关卡目标");
    level.mTargets[2] = {EItemType::gold_element, EColorType::none, 0};
    const auto drops = std::exchange(level.mDrops, {});
    EXPECT_EQ(board.FindSaveFault(), "未设置掉落数据");
    level.mDrops = drops;
    EXPECT_EQ(board.FindSaveFault(), "未设置操作步数");
    level.mMoves = 9;
    EXPECT_EQ(board.FindSaveFault(), "未设置总分");
    level.mTotalScore = 9;
    EXPECT_EQ(board.FindSaveFault(), "");
    const LevelFile outside = DrawLevel("at 10 10\nmoves 9\ngoal cube red 9\ndrop cube red 1\nboard\nr r r");
    EXPECT_NE(board.TakeLevel(outside), "");
    EXPECT_TRUE(board.IsBoardCell(46, 45)); // what it had
}

TEST_F(EditorBoardTest, RecountsWhatLiesOnTheBoard) {
    using enum EItemType;
    EditorLevelInfo& level = board.mEditorLevelInfo;
    level.mTargets = {{cube, EColorType::red, 7},
                      {bubble, EColorType::none, 7},
                      {bear, EColorType::none, 7},
                      {gold_element, EColorType::none, 7}};
    Apply(FindCard(bubble), 50, 50);
    Apply(FindCard(bear, 2), 47, 47);
    const auto counts = [&] {
        board.RecountTargets();
        std::vector<int> numbers;
        for (const EditorTargetInfo& target : level.mTargets) numbers.push_back(target.mCount);
        return numbers;
    };
    EXPECT_EQ(counts(), (std::vector{7, 1, 1, 0}));
    Apply(FindCard(bubbleCannon_left), 46, 45);
    level.mTargets[1].mCount = 20;
    EXPECT_EQ(counts()[1], 20);
}

TEST(EditorGuides, EveryGuideOfTheGameComesOutAsItWentIn) {
    const auto files = LevelFolder::List(LevelFiles::guidePrefix);
    EXPECT_FALSE(files.empty());
    for (const std::filesystem::path& file : files) {
        const std::string bytes = ReadFile(file).value_or("");
        const auto guide = ReadGuideFile(bytes);
        ASSERT_TRUE(guide) << file;
        EXPECT_TRUE(WriteGuideFile(*guide) == bytes) << file;
    }
}
