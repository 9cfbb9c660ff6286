// The stories of the small games, from the first tap to their windows.
#include "engine/scene/World.h"
#include "game/minigames/SmallGameManager.h"
#include "game/minigames/physics/PhysicsSpace.h"
#include "game/minigames/scene/SmallGameRunningManager.h"
#include "game/minigames/stories/ActorDefault.h"
#include "tests/app/WindowTest.h"

namespace {

// What the player moves: the path of its object, or none for the world, where it is touched there, the swipe,
// and the seconds until the next.
struct Move {
    std::string stick;
    Vec2 point, swipe;
    float wait;
};

// Plays whole stories through the input of the world, so the touch has to find the right stick by
// its place on the canvas, and looks at the windows that follow.
class StoriesTest : public WindowTest {
protected:
    StoriesTest() {
        world.SetCanvasSize({720, 1280});
        Reach(45);
        SmallGameManager::GetInstance().Init();
    }
    ~StoriesTest() override { SmallGameManager::GetInstance().mCurrentId = -1; } // or the next test may win it

    // The scene finds out which game to build from the current id, so that is set before loading.
    // Three seconds pass until it can be played.
    void Open(int id) {
        SmallGameManager::GetInstance().mCurrentId = id;
        world.GetScenes().Load("SmallGameScene");
        Run(3);
    }

    // The result belongs to the scene that is running; after another Open or a new try it has to
    // be fetched again.
    static Object& GetStory() {
        return SmallGameRunningManager::GetInstance()->GetObject().GetAll<PhysicsSpace>().front()->GetObject();
    }

    // Points are given in the coordinates of the stick and turned into canvas ones just before the
    // touch, since sticks and camera may have moved since the last. The swipe is added on the
    // canvas. A missing stick ends only this function, not the test that called it.
    void Play(const std::vector<Move>& moves) {
        for (const Move& move : moves) {
            const Object* const stick = move.stick.empty() ? &GetStory() : GetStory().Find(move.stick);
            ASSERT_TRUE(stick) << move.stick;
            const Vec2 finger = stick->ToCanvas(move.point);
            world.GetInput().Press(finger);
            world.GetInput().Release(finger + move.swipe);
            Run(move.wait);
        }
    }

    // Both windows at once have a word of their own, so a story that is won and lost can't pass as
    // either.
    static std::string GetResult() {
        const bool isWon = PanelHelper::IsShown("SmallGameWinWindow"),
                   isLost = PanelHelper::IsShown("SmallGameFailWindow");
        return isWon && isLost ? "both" : isWon ? "won" : isLost ? "lost" : "open";
    }
};

constexpr Vec2 tap{0, 0}, up{0, 80}, left{-80, 0};
const std::vector<Move> freeDog{{"", {2.5f, 1.6f}, tap, 4}, {"", {-1.2f, -1}, tap, 6}};
const std::vector<Move> putOutFire{{"", {1.1f, 0.1f}, up, 4}, {"", {0, -0.3f}, left, 2}, {"", {0, 2.4f}, left, 4}};
// The order matters, as each move opens the way for the next, and the waits let the actor arrive
// before the following stick is touched. The lift is tapped twice in a row.
const std::vector<Move> climbTower{
    {"bar/1", {0, 2.8f}, tap, 4},         {"bar/1", {0, 0.2f}, tap, 4},         {"sticks/1", {}, tap, 4},
    {"sticks/lift", {0, -0.76f}, tap, 4}, {"sticks/lift", {0, -0.76f}, tap, 4}, {"sticks/4", {}, tap, 4}};

} // namespace

TEST_F(StoriesTest, EachHasAWayToWinAndPaysOnce) {
    // The index is the id of the game, so the ways must stand in the order of the ids.
    const std::vector<Move>* const ways[] = {&freeDog, &putOutFire, &climbTower};
    for (int id = 0; id < 3; ++id) {
        const int coins = player.Gold;
        Open(id);
        EXPECT_EQ(GetResult(), "open");
        Play(*ways[id]);
        EXPECT_EQ(GetResult(), "won") << id;
        EXPECT_EQ(player.Gold, coins + 50) << id;
    }
    // The games 0 to 2 are done, so the next one waiting is 3.
    EXPECT_EQ(SmallGameManager::GetInstance().GetFirstUndone(), 3);
}

TEST_F(StoriesTest, WrongSticksLoseAndMayBeTriedAgain) {
    const std::vector<Move> wrong[] = {
        {{"", {0.2f, 1.6f}, tap, 3}}, {{"", {0, -0.3f}, left, 4}}, {{"sticks/0", {}, tap, 3}}};
    for (int id = 0; id < 3; ++id) {
        Open(id);
        Play(wrong[id]);
        EXPECT_EQ(GetResult(), "lost") << id;
        Tap(*PanelHelper::GetInstance()->GetWindow("SmallGameFailWindow"), "Try again");
        Run(3);
        EXPECT_EQ(GetResult(), "open");
        // The same moves at the same places lose again only if the new try has put everything
        // back. A loss finishes no game, so game 0 is still the first that waits.
        Play(wrong[id]);
        EXPECT_EQ(GetResult(), "lost") << "everything stands where it stood";
    }
    EXPECT_EQ(SmallGameManager::GetInstance().GetFirstUndone(), 0);
}

TEST_F(StoriesTest, BarAndLiftWaitForWhoStepsOnThem) {
    Open(2);
    const Object &bar = *GetStory().Find("bar/1"), &lift = *GetStory().Find("sticks/lift");
    Play({{"bar/1", {0, 2.8f}, tap, 0.8f}}); // he has just set off
    const float rotation = bar.rotation;
    // The second tap comes while the actor is on his way. The bar must keep the rotation it had,
    // or he would lose the ground he is walking to.
    Play({{"bar/1", {0, 2.8f}, tap, 3}});
    EXPECT_EQ(bar.rotation, rotation);

    Play({climbTower[1], climbTower[2]});
    // Takes the place of the first lift move of the known way. The extra tap after 1.05 seconds
    // must leave the lift at y = -3; then the rest of the way still leads to the win.
    Play({{"sticks/lift", {0, -0.76f}, tap, 1.05f}, {"sticks/lift", {0, -0.76f}, tap, 1}});
    EXPECT_EQ(lift.position.y, -3);
    Play({climbTower[4], climbTower[5]});
    EXPECT_EQ(GetResult(), "won");
}

TEST_F(StoriesTest, NoScreenCutsOffTheRabbitsEars) {
    // The usual screen, a taller one and a wider one. Each size is set before the scene is loaded,
    // so the scene is built for it.
    for (const Vec2 screen : {Vec2{720, 1280}, {720, 1600}, {960, 1280}}) {
        world.SetCanvasSize(screen);
        for (int id = 0; id < 3; ++id) {
            Open(id);
            const Object& rabbit =
                GetStory().GetAll<ActorDefault>().front()->GetObject().GetAll<Animator>().front()->GetObject();
            // Two opposite corners are enough: if both lie inside the screen, so does an upright
            // rectangle between them.
            for (const Vec2 corner : {rabbit.GetRect().min, rabbit.GetRect().max})
                EXPECT_TRUE((Rect{{}, screen}.Contains(rabbit.ToCanvas(corner))))
                    << id << " at " << screen.x << " x " << screen.y;
        }
    }
}
