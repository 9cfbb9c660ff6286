// Levels that the game draws as text can be read again, and what is wrong with a drawing or a level is named.
#include "game/board/level/LevelCheck.h"
#include "game/board/level/LevelText.h"
#include "tools/levels/RandomLevel.h"

#include <gtest/gtest.h>

#include <algorithm>

namespace {

// The order of cells means nothing, and only rockets have a rocket type.
std::string Compare(LevelFile level) {
    std::ranges::sort(level.mCells, {}, [](const LevelFileCell& cell) { return std::pair(cell.mX, cell.mY); });
    for (LevelFileCell& cell : level.mCells)
        if (cell.GetItemType() != EItemType::rocket) cell.mRocketType = 0;
    return WriteLevelFile(level);
}

} // namespace

TEST(LevelText, AWrittenDrawingIsTheSameLevel) {
    for (std::uint64_t seed = 1; seed <= 300; ++seed) {
        LevelFile level = MakeRandomLevel(seed);
        level.mDrops.push_back({EItemType::candy, EColorType::none, 2, 5});
        const std::string text = WriteLevelText(level);
        std::string fault;
        const auto read = ReadLevelText(text, fault);
        ASSERT_TRUE(read) << fault << "\n" << text;
        ASSERT_EQ(Compare(*read), Compare(level)) << text;
    }
}

TEST(LevelText, IsWrittenAsAHandWouldDrawIt) {
    const std::string drawing = "moves 25\n"
                                "scores 100 200 300\n"
                                "goal box 1\n"
                                "drop cube red 10\n"
                                "drop candy level 2 3\n"
                                "B = box level 2\n"
                                "C = cube red chains 1\n"
                                "O = bomb\n"
                                "board\n"
                                "r B *\n"
                                "- . C\n"
                                "below\n"
                                ". O .\n";
    EXPECT_EQ(WriteLevelText(DrawLevel(drawing)), drawing);
}

TEST(LevelText, TellsWhatIsWrongWithALine) {
    const std::pair<std::string, std::string> cases[] = {
        {"goal cube 9", "cubes are counted by their color"},
        {"goal box rde 4", "nobody knows what \"rde\" means here"}, // it would count for nothing
        {"easier 6", "something is missing at its end"},
        {"easier 6 O", "\"O\" is no number"},
        {"easier 6 0", "it is: easier FAILS MOVES"},
        {"hard 3", "2 is the hardest"},
    };
    for (const auto& [line, wrong] : cases) {
        std::string fault;
        EXPECT_FALSE(ReadLevelText("\xEF\xBB\xBFgoal cube red 9\n" + line + "\nboard\nr r\n", fault)) << line;
        EXPECT_EQ(fault, "line 2: " + wrong);
    }
}

TEST(LevelCheck, NamesWhatADesignerShouldMend) {
    const std::string start = "moves 20\ngoal cube red 9\n", cubes = "board\n* * * * * * *\n";
    const struct {
        std::string drawing, flaw;
    } cases[] = {
        {start + cubes, ""},
        {start + "board\n* * * * * *\n", "it has fewer than 7 cubes"},
        {start + "board\n* * * * * * * * *\n", ""},
        {start + "board\n* * * * * * * * * *\n", "its board is larger than 9 x 9 cells"},
        {"moves 99\ngoal cube red 9\n" + cubes, ""},
        {"moves 100\ngoal cube red 9\n" + cubes, "it has more than 99 moves"},
        {start + "M = mouse\n" + cubes + "M\n", "it holds mouse, which this game doesn't use"},
        {start + "goal cube blue 9\ngoal cube green 9\ngoal cube yellow 9\n" + cubes, "it has more than 3 goals"},
        {start + "S = bear size 2\nboard\nS\n* * * * * * *\n", "its bear at 46, 46 reaches beyond the board"},
        // What waits below counts, and painted crates are counted apart.
        {"goal box 2\nB = box\nR = box red\n" + cubes + "B R\nbelow\nB\n", ""},
        {"goal box autoMax 2\nB = box\nR = box red\n" + cubes + "B R\n", "its goal box asks for 2, and it holds 1"},
        {"goal can_group 9\nC = can_group\n" + cubes + ". .\nC .\n", ""},
        {"goal bubble 6\nB = bubbleContainer\nb = cube red bubble\n" + cubes + "B b\n", ""},
        {"goal ball 3\nB = ball\nK = ball_basket\n" + cubes + "B K\n", ""},
        {"goal ice_breaker_up 1\nI = ice_breaker_left level 2\n" + cubes + "I . .\n", ""},
        // Machines make any number, but only of what they are for.
        {"goal pencil 20\nP = pencil_box\n" + cubes + "P\n", ""},
        {"goal pencil 20\n" + cubes, "its goal pencil asks for 20, and it holds 0"},
        {"goal balloon autoMax 12\nL = balloonLauncher_left\n" + cubes + "L\n",
         "its goal balloon asks for 12, and it holds 0"},
        {"goal timeBomb red 1\nT = timeBomb red timer 9\n" + cubes + "T\n", "its goal timeBomb should be autoMax"},
    };
    for (const auto& [drawing, flaw] : cases) {
        const std::vector<std::string> flaws = LevelCheck::FindFlaws(DrawLevel(drawing));
        EXPECT_EQ(flaws, flaw.empty() ? std::vector<std::string>() : std::vector{flaw}) << drawing;
    }
}
