// When nothing can be saved, the player hears why. Of two games the second ends.
#include "tests/app/WindowTest.h"

#include <unistd.h>

// A second Store takes the folder first, so the game's own Store can't open it, and both tests
// then run with nowhere to save. One loads the fault scene and taps its way out, the other
// attaches the watch alone.
class StoreFaultSceneTest : public WindowTest {
protected:
    StoreFaultSceneTest() {
        const std::filesystem::path folder = testing::TempDir() + "second" + std::to_string(getpid());
        EXPECT_TRUE(first.Open(folder));
        EXPECT_FALSE(Store::Get().Open(folder));
        std::filesystem::remove_all(folder);
    }
    Store first;
};

TEST_F(StoreFaultSceneTest, ASecondGameSaysSoAndEnds) {
    bool hasEnded = false;
    answers.exit = [&] { hasEnded = true; };
    world.GetScenes().Load("StoreFaultScene");
    Run(1);
    Tap(Get("AlreadyRunningWindow"), "OK");
    Run(1);
    EXPECT_TRUE(hasEnded);
}

TEST_F(StoreFaultSceneTest, WhoHasHeardItCanGoOn) {
    GetComponentTypes().at("SaveWatch")(world.GetRoot().AddChild("watch"));
    Run(1);
    EXPECT_TRUE(PanelHelper::IsShown("NotSavedWindow"));
    PanelHelper::Close("NotSavedWindow");
    // Another frame gives the watch its chance to open the window again.
    Run(1);
    EXPECT_FALSE(PanelHelper::IsShown("NotSavedWindow"));
}
