// Which cells each booster and each pair of them reaches. Every other cell lies under grass, which goes where it is
// hit.
#include "tests/board/BoardScene.h"

namespace {

// Nine by eight cells, with two things beside each other and away from the middle; then the grass that a tap on the left
// one leaves. They have none.
std::string GetReach(const std::string& left, const std::string& right) {
    // Rows are drawn from the top, so with eight rows the third one is y = 5, and L stands at (3,
    // 5), which is the cell tapped below.
    const std::string grass = "G G G G G G G G G\n";
    BoardScene scene("goal grass 90\ndrop cube red 1\ndrop cube blue 1\nG = cube green grass 1\nL = " + left +
                     "\nR = " + right + "\nboard\n" + grass + grass + "G G G L R G G G G\n" + grass + grass + grass +
                     grass + grass);
    scene.Settle();
    scene.Tap(3, 5);
    scene.Settle();
    scene.Tick(120);
    std::string rows;
    for (int y = 7; y >= 0; --y) {
        // The rows are read from y = 7 down, as they are drawn. L and R never had grass, so their
        // cells show a dot even where nothing reached them: a vertical rocket beside a cube clears
        // column 3, but its own row reads "###..####".
        for (int x = 0; x < 9; ++x) rows += scene.game.GetCell(x, y)->mGrass > 0 ? '#' : '.';
        rows += '\n';
    }
    EXPECT_EQ(scene.status.mInputLockCount, 0);
    EXPECT_EQ(scene.status.mColorBallComboCount, 0);
    return "\n" + rows;
}

} // namespace

TEST(Boosters, ReachTheirCells) {
    // Each picture starts with a line break, as GetReach's answer does. The bomb at (3, 5) clears
    // columns 2 to 4 and rows 4 to 6. Two bombs reach three cells each way, columns 0 to 6 and
    // rows 2 to 8, of which the board's edge cuts off row 8.
    const struct {
        const char *left, *right, *reach;
    } cases[] = {
        {"rocket horizontal", "cube red", R"(
#########
#########
.........
#########
#########
#########
#########
#########
)"},
        {"rocket vertical", "cube red", R"(
###.#####
###.#####
###..####
###.#####
###.#####
###.#####
###.#####
###.#####
)"},
        {"rocket horizontal", "rocket horizontal", R"(
###.#####
###.#####
.........
###.#####
###.#####
###.#####
###.#####
###.#####
)"},
        {"bomb", "cube red", R"(
#########
##...####
##...####
##...####
#########
#########
#########
#########
)"},
        {"bomb", "bomb", R"(
.......##
.......##
.......##
.......##
.......##
.......##
#########
#########
)"},
        {"bomb", "rocket vertical", R"(
##...####
.........
.........
.........
##...####
##...####
##...####
##...####
)"},
        {"colorBall red", "colorBall blue", R"(
.........
.........
.........
.........
.........
.........
.........
.........
)"},
    };
    for (const auto& [left, right, reach] : cases) EXPECT_EQ(GetReach(left, right), reach) << left << " and " << right;
}

TEST(Boosters, AColorBallTakesItsColorAloneOrWithABooster) {
    for (const char* partner : {"cube green", "rocket vertical", "bomb"}) {
        BoardScene scene(std::string("goal cube red 90\ndrop cube green 1\nL = colorBall red\nR = ") + partner + R"(
            C = cube red chains 1
            board
            r b y b r
            b y b y b
            y b L R y
            b y b y b
            r b y b C)");
        scene.Settle();
        scene.Play(2, 2);
        scene.Settle();
        // Some red must be left when the partner is a plain cube, and none when it is a rocket or
        // a bomb. The chain at (4, 0) has to be gone in all three cases. The count is at least 3
        // because three red cubes stand in the corners without chains.
        EXPECT_EQ(scene.Show().find('r') == std::string::npos, std::string(partner) != "cube green") << partner;
        EXPECT_GE(scene.game.mTargetList[0].mCount, 3) << partner;
        EXPECT_EQ(scene.game.GetCell(4, 0)->mChains, 0);
        EXPECT_EQ(scene.status.mInputLockCount, 0);
        EXPECT_EQ(scene.status.mMovesUsed, 1);
    }
}

TEST(Boosters, ABigRocketSetsOutFromBothOfItsCells) {
    BoardScene scene("goal cube red 9\nR = big_rocket red right\nboard\nR . y\nb y b");
    // Setting the level to zero by hand makes the rocket due, so that it sets out in the next
    // tick.
    scene.game.GetItemAt(0, 1)->mLevel = 0;
    scene.Tick();
    const Object* const rocket = scene.game.mContent->Find("mProp_BigRocket");
    ASSERT_TRUE(rocket);
    // The height is one and a half times the distance from the left, which fits a start on the
    // line between the first two columns, in the middle of the second row.
    EXPECT_NEAR(rocket->position.x, 0.76f, 1e-5f);
    EXPECT_NEAR(rocket->position.y, 1.14f, 1e-5f);
}

TEST(Boosters, TheFerrisWheelTakesFortyCubesInTwoSeconds) {
    BoardScene scene("goal cube red 90\ndrop cube blue 1\nboard\nr r r r r r r r\nr r r r r r r r\nr r r r r r r r\n"
                     "r r r r r r r r\nr r r r r r r r");
    scene.status.mPropMode = PropMode::ferrisWheel;
    scene.Tap(0, 0);
    // All 40 cubes, eight by five, are counted together: none after 120 ticks and all of them six
    // ticks later, at ten points each. What drops is blue and can't add to the red count.
    scene.Tick(120);
    EXPECT_EQ(scene.game.mTargetList[0].mCount, 0);
    scene.Tick(6);
    EXPECT_EQ(scene.game.mTargetList[0].mCount, 40);
    EXPECT_EQ(scene.status.mScore, 400);
}
