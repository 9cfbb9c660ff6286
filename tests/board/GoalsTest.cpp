// What counts for which goal, and what falls in.
#include "game/board/ColorCycle.h"
#include "game/board/records/DropTable.h"
#include "game/board/records/Targets.h"
#include "tests/board/BoardScene.h"

#include <fmt/ranges.h>
#include <gtest/gtest.h>

#include <set>

using Kind = EItemType;
using Hue = EColorType;

TEST(Goals, PiecesCountForTheFirstThatFitsAndIsNotFull) {
    std::vector<LevelTarget> goals{{Kind::cube, Hue::red, 0, 0, 5},          {Kind::cube, Hue::red, 0, 0, 3},
                                   {Kind::balloon, Hue::autoMax, 0, 0, 1},   {Kind::balloon, Hue::red, 0, 0, 1},
                                   {Kind::cake, Hue::none, 0, 0, 1},         {Kind::huoJian, Hue::autoMax, 0, 0, 1},
                                   {Kind::gold_element, Hue::none, 0, 0, 0}, {Kind::pencil, Hue::none, 0, 0, 1}};
    EXPECT_EQ(FindTargetSlot(goals, Kind::cube, Hue::red), 0);
    // Only arrived icons fill a goal. With 9 counted and none arrived, reds still go to slot 0,
    // and with 5 of 5 arrived they go on to slot 1.
    goals[0].mCount = 9; // icons on their way don't fill it
    EXPECT_EQ(FindTargetSlot(goals, Kind::cube, Hue::red), 0);
    goals[0].mArrived = 5;
    EXPECT_EQ(FindTargetSlot(goals, Kind::cube, Hue::red), 1);
    EXPECT_EQ(FindTargetSlot(goals, Kind::cube, Hue::blue), -1);
    EXPECT_EQ(FindTargetSlot(goals, Kind::balloon, Hue::red), 2);
    // A goal of any colour still wants some colour: a red balloon fits it, one without colour
    // doesn't.
    EXPECT_EQ(FindTargetSlot(goals, Kind::balloon, Hue::none), -1);
    // Some pieces count under another kind's name: the oven for the cake, and further down the
    // pencil_box for the pencil.
    EXPECT_EQ(FindTargetSlot(goals, Kind::oven, Hue::none), 4);
    EXPECT_EQ(FindTargetSlot(goals, Kind::huoJian, Hue::blue), 5);
    EXPECT_EQ(FindTargetSlot(goals, Kind::gold_element, Hue::none), 6);
    EXPECT_EQ(FindTargetSlot(goals, Kind::pencil_box, Hue::none), 7);
}

TEST(Drops, FollowTheirWeightsAndEarlyMovesTheFirstRows) {
    std::vector<DropInfo> drops{{Kind::cube, Hue::red, 1, 3},
                                {Kind::cube, Hue::blue, 1, 1},
                                {Kind::cube, Hue::green, 1, 1},
                                {Kind::balloon, Hue::yellow, 1, 95}};
    GameStatus status;
    // The totals must be summed up first, as the choice is made with the status that holds them.
    // Cubes make up 3 + 1 + 1 = 5 of the 100.
    SumWeights(drops, status);
    EXPECT_EQ(status.mDropWeightTotal, 100);
    EXPECT_EQ(status.mCubeDropWeightTotal, 5);
    Random random(3);
    const auto count = [&](EItemType which, bool cubesOnly) {
        int found = 0;
        for (int i = 0; i < 1000; ++i) found += ChooseDrop(drops, status, random, cubesOnly).mItemType == which;
        return found;
    };
    EXPECT_EQ(count(Kind::cube, true), 1000);
    EXPECT_NEAR(count(Kind::balloon, false), 940, 30);
    // While early moves are left, the table is treated as if it held cubes only, though the caller
    // doesn't ask for that and balloons weigh 95 of 100.
    status.mEarlyDropMoves = 2;
    EXPECT_EQ(count(Kind::cube, false), 1000);
}

TEST(Drops, AFactorDrawsNewCubesTowardsTheirNeighbours) {
    CubeColorPicker picker;
    picker.SetWeights({{Kind::cube, Hue::red, 1, 50}, {Kind::cube, Hue::blue, 1, 50}});
    Random random(3);
    const auto countRed = [&](float factor) {
        int found = 0;
        for (int i = 0; i < 1000; ++i) found += picker.PickColor(factor, {0, 0, 1}, random) == Hue::red;
        return found;
    };
    // Both colours weigh 50. The bounds fit a weight that is multiplied by the factor: 100 to 50
    // gives about 667 reds in 1000, and 10 to 50 about 167.
    EXPECT_NEAR(countRed(1), 500, 60);
    EXPECT_GT(countRed(2), 600);
    EXPECT_LT(countRed(0.2f), 250);
}

// What one refill of eight pieces brings for a goal: how many in different games, and how they may look.
static std::string ListHelp(const std::string& goal, const std::string& more) {
    // How many pieces come, and which, is partly chance, so 40 seeds are gathered into sets. These
    // are sorted and without repeats, which makes the text the same each time.
    std::set<int> counts;
    std::set<std::string> looks;
    for (std::uint64_t seed = 1; seed <= 40; ++seed) {
        // Green weighs so much that a piece of weight 1 in the table practically never falls in by
        // itself. S rests on the metal box, while L lies in the lowest row, where a bear would
        // leave the board.
        BoardScene scene(
            "at 0 4\ngoal " + goal + "\ndrop cube green 100000\nM = metalBox\nS = cube red\nL = cube red\n" + more +
                "\nboard\nr r b b r r b b\nr r b b r r b b\nr r b b r r b b\nr S b b r r b b\nL M b b r r b b",
            seed);
        scene.game.PlayBoardEntry();
        scene.Settle();
        scene.Tick(120); // what has left the board has flown to its counter
        for (int x = 0; x < 8; ++x) scene.game.RemoveElementAt(x, 8);
        // Items are numbered in the order in which they are made, so after one tick whatever has
        // an index of at least this number came with the refill of the emptied top row.
        const int known = int(scene.game.mItems.size());
        scene.Tick();
        int count = 0;
        scene.game.ForEachItem([&](const ItemData& item) {
            if (item.mIndex < known || item.mItemType != scene.game.mTargetList[0].mItemType) return;
            ++count;
            looks.insert(fmt::format("{} {} {}", GetName(item.mColor), item.mLevel, GetName(item.mDir)));
        });
        counts.insert(count);
    }
    return fmt::format("{}: {}", fmt::join(counts, " or "), fmt::join(looks, ", "));
}

TEST(Drops, GoalsBringPiecesThatTheTableLacks) {
    // Help reads as the number of pieces, then colour, level and direction. What lies on the board
    // is taken into account: with two horses there, a goal of 3 brings one more and a goal of 2
    // none. A table that has horses itself, or rows waiting above or below, bring no help either.
    const struct {
        const char *goal, *help;
        const char* more = ""; // S stays on the board, L may leave it
    } cases[] = {
        {"candy 5", "1 or 2: none 2 none"},
        {"nanGua 5", "1 or 2: none 3 none"},
        {"horse 1", "1: none 0 none"},
        {"horse 3", "1: none 0 none", "S = horse\nL = horse"},
        {"horse 2", "0: ", "S = horse\nL = horse"},
        {"horse 5", "1: none 0 none", "r = metalBox\nb = metalBox"}, // there are few cubes
        {"horse 5", "0: ", "drop horse 1"},
        {"horse 5", "0: ", "above\nr"},
        {"horse 5", "0: ", "below\nr"},
        {"metalBox 5", "0: "}, // it can't fall
        {"jelly 5", "0: "},
        {"balloon 5", "1 or 2: none 0 none"},
        {"balloon autoMax 5", "1 or 2: green 0 none"},
        {"balloon autoMax 5", "1 or 2: blue 0 none", "S = balloon blue"},
        {"balloon autoMax 5", "0: ", "S = balloonLauncher_left"},
        {"compass 5", "1 or 2: none 0 left", "S = compass left"},
        {"bear 5", "0: ", "S = bear"},
        {"bear 5", "1: none 0 down, none 0 left, none 0 none, none 0 right, none 0 up", "L = bear"}, // one for each
    };
    for (const auto& [goal, help, more] : cases) EXPECT_EQ(ListHelp(goal, more), help) << goal << " with " << more;
}

TEST(Drops, PotionsFallInWithTheColoursOfCubes) {
    BoardScene scene(R"(
        goal magicPotion autoMax 99
        drop cube red 1
        drop cube blue 1
        drop magicPotion green 98
        board
        . . . . . .
        . . . . . .)");
    scene.Tick();
    std::set<EColorType> colors;
    for (const ItemData* const potion : scene.game.GetElementsOfKind(Kind::magicPotion, true, true, true))
        colors.insert(potion->mColor);
    // The table asks for green potions, but there are no green cubes, so they take red and blue
    // instead. Both must turn up among the twelve pieces of the first filling.
    EXPECT_EQ(colors, (std::set{Hue::red, Hue::blue}));
}

TEST(Drops, PotionsGoThroughTheColoursThatAreThere) {
    ColorCycle colors;
    EXPECT_EQ(colors.NextPresentColor(Hue::blue), Hue::blue);
    colors.AddPresentColor(Hue::red);
    colors.AddPresentColor(Hue::green);
    // The cycle wraps around: red leads to green, and green back to red. With no colours known
    // yet, a potion just keeps its own, and one without colour begins at green, although red was
    // added first.
    EXPECT_EQ(colors.NextPresentColor(Hue::red), Hue::green);
    EXPECT_EQ(colors.NextPresentColor(Hue::green), Hue::red);
    EXPECT_EQ(colors.NextPresentColor(Hue::none), Hue::green);
}
