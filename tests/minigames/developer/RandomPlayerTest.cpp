// Whoever taps at random sees the end of each story, and the same taps give the same one.
#include "game/minigames/developer/RandomPlayer.h"

#include "engine/base/Random.h"
#include "game/minigames/SmallGameManager.h"
#include "tests/app/WindowTest.h"

TEST_F(WindowTest, EveryStoryEndsAndCanBeRepeated) {
    SmallGameManager::GetInstance().Init();
    world.SetCanvasSize({720, 1280});
    world.GetScenes().Load("SmallGameScene");
    Run(1);
    for (int id = 0; id < 3; ++id)
        for (std::uint64_t seed = 1; seed <= 10; ++seed) {
            Random first(seed), second(seed);
            const PlayedStory story = PlayStory(world, id, first), again = PlayStory(world, id, second);
            EXPECT_NE(story.window, "none") << id << ' ' << seed;
            EXPECT_LT(story.seconds, 120);
            EXPECT_EQ(story.window, again.window) << id << ' ' << seed;
            EXPECT_NEAR(story.seconds, again.seconds, 0.001f);
        }
}
