// When nothing can be saved, the player hears why, and the game ends.
#include "tests/app/WindowTest.h"

#include <unistd.h>

using StoreFaultSceneTest = WindowTest;

TEST_F(StoreFaultSceneTest, ASecondGameSaysSoAndEnds) {
    const std::filesystem::path folder = testing::TempDir() + "second" + std::to_string(getpid());
    Store first;
    ASSERT_TRUE(first.Open(folder));
    EXPECT_FALSE(Store::Get().Open(folder));
    std::filesystem::remove_all(folder);

    bool hasEnded = false;
    answers.exit = [&] { hasEnded = true; };
    world.GetScenes().Load("StoreFaultScene");
    Run(1);
    Tap(Get("AlreadyRunningWindow"), "OK");
    Run(1);
    EXPECT_TRUE(hasEnded);
}
