// The tools that designers run over all levels at once.
#include "game/app/levels/LevelFiles.h"
#include "game/app/levels/ProgressManager.h"
#include "game/board/level/GuideInfo.h"
#include "game/editor/InChinese.h"
#include "game/editor/tools/CheckGuideFile.h"
#include "game/editor/tools/CheckLevelFile.h"
#include "game/editor/tools/DifficultyReviseTable.h"
#include "game/editor/tools/GameLevels.h"
#include "game/editor/tools/LevelConvert.h"
#include "tests/editor/EditorFolder.h"

#include <fmt/format.h>

namespace {

using LevelTools = EditorFolder;

std::string Draw(const std::string& settings, const std::string& rows = "y r b g y r b") {
    return fmt::format("moves 25\nscores 1 2 3\ndrop cube red 1\n{}\nboard\n{}\n", settings, rows);
}

} // namespace

TEST_F(LevelTools, FindEachFaultInAFileMadeForIt) {
    const struct {
        std::string drawing, fault;
    } cases[] = {
        {Draw("goal cube red 9"), ""},
        {Draw("goal cube red 9", "y r b g y r"), "fewer than 7 cubes"},
        {Draw("goal cube red 9", "y r b g y r b g y r"), "larger than 9 x 9"},
        {Draw("goal cube red 9\nmoves 100"), "more than 99 moves"},
        {Draw("goal cube red 9\nW = bowling", "y r b g y r b\n. . y . . . .\nW . . . . . ."), "bowling"},
        {Draw("goal cube red 9\ngoal cube blue 9\ngoal cube green 9\ngoal cube yellow 9"), "more than 3 goals"},
        {Draw("goal box 2\nB = box", "y r b g y r b B"), "asks for 2, and it holds 1"},
        {Draw("goal balloon autoMax 2\nL = balloonLauncher_left\nB = balloon red", "y r b g y r b L B"), "holds 1"},
        {Draw("goal timeBomb 1\nT = timeBomb red timer 9", "y r b g y r b T"), "should be autoMax"},
        {Draw("goal cube red 9\nmoves 0"), "it has no moves"},
    };
    for (std::size_t i = 0; i < std::size(cases); ++i)
        Save(LevelFiles::GetLevelName(int(i) + 1), DrawLevel(cases[i].drawing));
    WriteFile(LevelFolder::GetPath("qv_level_0011"), "cut off");
    WriteFile(folder / "LevelFile/old/qv_level_0012.bytes", "no level of the game");
    CheckLevelFile& check = CheckLevelFile::GetInstance();
    EXPECT_TRUE(check.RunCheck());
    const auto& faults = check.GetFaults();
    ASSERT_EQ(faults.size(), std::size(cases));
    for (std::size_t i = 1; i < std::size(cases); ++i) {
        EXPECT_TRUE(faults[i - 1].starts_with(LevelFiles::GetLevelName(int(i) + 1) + ": ")) << faults[i - 1];
        EXPECT_NE(faults[i - 1].find(cases[i].fault), std::string::npos) << faults[i - 1];
    }
    EXPECT_TRUE(faults.back().starts_with("qv_level_0011: ")) << faults.back();
    EXPECT_EQ(check.WrongItemsText(), "错误的物品：bowling,请检查物品分布");

    EXPECT_EQ(Read("步数太多.txt"), "\xEF\xBB\xBFqv_level_0004:100,");
    EXPECT_EQ(Read("方块数量较少.txt"), "\xEF\xBB\xBFqv_level_0002:6\r\n");
    EXPECT_EQ(Read("游戏目标数量太多.txt"), "\xEF\xBB\xBF游戏目标数量：4 / qv_level_0006 \r\n");
    EXPECT_NE(Read("游戏目标统计.txt").find("第15组："), std::string::npos);
}

// The goals of a race fall in without end. Level 2100 of the map isn't a race.
TEST_F(LevelTools, ForgiveOnlyRacesTheirGoals) {
    for (const int id : {2100, 21001})
        Save(LevelFiles::GetLevelName(id), DrawLevel(Draw("goal candy 28\nC = candy", "y r b g y r b C")));
    CheckLevelFile& check = CheckLevelFile::GetInstance();
    check.RunCheck();
    EXPECT_EQ(check.GetFaults(), std::vector<std::string>{"qv_level_2100: its goal candy asks for 28, and it holds 1"});
    EXPECT_NE(Read("游戏目标检查.txt").find("qv_level_21001 candy  实际数量：1  目标数量：28"), std::string::npos);
}

// At such a level players would come no further.
TEST_F(LevelTools, NameEachLevelThatTheGameNeeds) {
    const std::size_t all = GameLevels::FindMissing().size(); // the folder is empty
    const std::set<int> last{ProgressManager::LevelCount, 10030, 11030, 21002};
    for (const int id : last) Save(LevelFiles::GetLevelName(id), DrawLevel(Draw("goal cube red 9")));
    const std::set<int> missing = GameLevels::FindMissing();
    EXPECT_EQ(missing.size(), all - last.size());
    EXPECT_TRUE(missing.contains(1) && missing.contains(21001) && !missing.contains(21003));
    EditorModeSwitch::IsEditorMode = false;
    EXPECT_EQ(GameLevels::FindMissing(), std::set<int>()); // of the game's own
}

TEST_F(LevelTools, ListGuidesAndNameDamagedOnes) {
    GuideInfo guide;
    guide.mTipX = 100;
    guide.mText.mSimplifiedChinese = "提示";
    WriteFile(LevelFolder::GetPath("guide_0007"), WriteGuideFile(guide));
    WriteFile(LevelFolder::GetPath("guide_0008"), "cut off");
    WriteFile(folder / "LevelFile/old/guide_0009.bytes", "no guide of the game");
    CheckGuideFile check;
    EXPECT_TRUE(check.RunCheck());
    EXPECT_EQ(check.GetFaults(), std::vector<std::string>{"guide_0008: the file is damaged"});
    EXPECT_EQ(Read("引导文件信息.txt"), "\xEF\xBB\xBFguide_0007 100 270 提示\r\n\r\n数量：3\r\n\r\n");
}

TEST_F(LevelTools, KeepEasierFilesApart) {
    using Table = DifficultyReviseTable;
    Save("qv_level_0012", DrawLevel(Draw("goal cube red 9")));
    Save("qv_level_0012_easy", DrawLevel(Draw("goal cube red 9")));
    for (const int fails : {10, 9, 3}) EXPECT_EQ(Table::AddVariant(12, fails), "");
    EXPECT_EQ(InChinese(Table::AddVariant(12, 0)), "0 无效");
    EXPECT_TRUE(InChinese(Table::AddVariant(12, 3)).starts_with("目标文件已存在："));
    EXPECT_TRUE(InChinese(Table::AddVariant(13, 3)).starts_with("源文件不存在："));

    Table& table = Table::GetInstance();
    table.Load();
    EXPECT_TRUE(table.HasVariants(12));
    auto variants = table.GetVariants(12);
    ASSERT_EQ(variants.size(), 4u);
    EXPECT_FALSE(Table::RenameVariant(variants[1], 9)); // that one is there already, and stays
    EXPECT_TRUE(Table::RenameVariant(variants[1], 5));
    Table::DeleteVariant(variants[2]);
    table.Load();
    EXPECT_TRUE(table.Save());
    EXPECT_EQ(Read("LevelFile/difficulty_revise_txt.txt"), "\xEF\xBB\xBF"
                                                           "12,5\r\n12,10\r\n");
}

TEST_F(LevelTools, ConvertForOtherGames) {
    Save("qv_level_0012", DrawLevel(Draw("goal bear 5\ngoal cube red 20\nB = bear size 2", ". . y r\nB . . .")));
    const std::string source = Read("LevelFile/qv_level_0012.bytes");
    WriteFile(folder / "LevelFile/old/qv_level_0013.bytes", source);
    const std::size_t cells = 8, textBytes = source.size() - 32 - 44 * cells;

    for (Conversion (*const convert)() :
         {&LevelConvertToVkr, &LevelConvertToWq, &LevelConvertToWanderlore, &LevelConvertToZpx}) {
        const Conversion done = convert();
        EXPECT_EQ(done.listed, 2);
        EXPECT_TRUE(done.faults.empty());
    }
    const std::size_t shortBytes = 4 + 23 * cells + 4 + textBytes + 24 + 3 * 4 + 9 * cells;
    EXPECT_EQ(Read("to_vkr/level_0012.bytes").size(), shortBytes);
    EXPECT_EQ(Read("to_vkr/level_0013.bytes"), "(missing)");
    EXPECT_EQ(Read("to_wq/wq_level_0012.bytes").size(), shortBytes);
    EXPECT_TRUE(Read("to_wq/wq_level_0012.bytes").substr(2).starts_with("bear,none,5,\n"));

    const std::string bears = Read("to_wanderlore/wanderlore_level_0012.bytes");
    EXPECT_EQ(bears.substr(2, 10), "wanderlore");
    EXPECT_NE(bears.find("bear,none,4,\ncube,red,20,\nbigDog,none,1,\n"), std::string::npos);

    std::string veiled = Read("to_zpx/zpx_level_0012.bytes");
    const char offset = char(veiled[1]); // the upper byte of a short length
    for (char& byte : veiled) byte = char(byte - offset);
    EXPECT_EQ(veiled.substr(2 + std::size_t(veiled[0])), source);
}

TEST_F(LevelTools, AFifthGoalIsConvertedWithAWord) {
    Save("qv_level_0012",
         DrawLevel(Draw("goal bear 5\ngoal cube red 2\ngoal cube blue 2\ngoal cube green 2\nB = bear size 2",
                        ". . y r\nB . . .")));
    testing::internal::CaptureStderr();
    EXPECT_TRUE(LevelConvertToWanderlore().faults.empty());
    EXPECT_NE(testing::internal::GetCapturedStderr().find("游戏目标数量：5 qv_level_0012"), std::string::npos);
    EXPECT_NE(Read("to_wanderlore/wanderlore_level_0012.bytes").find("cube,green,2,\nbigDog,none,1,\n"),
              std::string::npos);
}
