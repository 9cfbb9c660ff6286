// A piece falls down its path, lands and gives back what it held.
#include "game/board/elements/ItemElement.h"

#include "engine/scene/World.h"
#include "game/board/GamePlay.h"
#include "game/board/records/BoardSpace.h"

#include <gtest/gtest.h>

namespace {

// A single piece falls down one straight path of four cells. The constructor resets the shared
// static game status, puts the piece at the top cell and names step 3, the last one, as its goal.
// The destructor turns looks on again, since that flag is static and outlives the test.
class ItemElementTest : public testing::Test {
protected:
    ItemElementTest() {
        GamePlay::hasLooks = false;
        GamePlay::mGameStatus = {};
        GamePlay::mGameStatus.mFallPaths = {{{0, 3}, {0, 2}, {0, 1}, {0, 0}}};
        world.GetRoot().AddChild("board").Add<GamePlay>();
        item.mPathIndex = 0;
        item.mPathStep = 3;
        item.mIsMoving = true;
        view.GetObject().position = GetCorner(0, 3);
        view.SetData(item);
    }
    ~ItemElementTest() override { GamePlay::hasLooks = true; }
    // The limit of 1000 ticks turns a piece that never arrives into a wrong number instead of an
    // endless loop.
    int CountTicks(const std::function<bool()>& isOver) {
        int ticks = 0;
        for (; !isOver() && ticks < 1000; ++ticks) world.Tick();
        return ticks;
    }

    World world;
    ItemData item;
    ItemElement& view = world.GetRoot().AddChild("piece").Add<ItemElement>();
};

TEST_F(ItemElementTest, FallsToItsCell) {
    view.StartFall();
    EXPECT_EQ(CountTicks([&] { return !item.mIsMoving; }), 15);
    EXPECT_EQ(view.GetObject().position, GetCorner(0, 0));
    EXPECT_EQ(item.mViewStep, 3);
}

TEST_F(ItemElementTest, AMoveHoldsTheBoardUntilItEndsOrIsDestroyed) {
    const int& moving = GamePlay::mGameStatus.mMovingCount;
    view.PlayShuffleMove();
    EXPECT_EQ(moving, 1);
    EXPECT_EQ(CountTicks([&] { return moving == 0; }), 60);
    EXPECT_FALSE(item.mIsMoving);
    view.PlayStepMove();
    // The second move starts while the first still runs, yet the count stays at 1, and destroying
    // the piece midway must give that 1 back.
    view.PlayShuffleMove();
    EXPECT_EQ(moving, 1);
    view.GetObject().Destroy();
    EXPECT_EQ(moving, 0);
}

} // namespace
