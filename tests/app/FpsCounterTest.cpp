// What the developers' frame rate tells when the player has put the game aside.
#include "game/app/widgets/FpsCounter.h"

#include "engine/host/Host.h"
#include "engine/scene/World.h"

#include <gtest/gtest.h>

#include <thread>

TEST(FpsCounter, TakesNoPauseForSlowPictures) {
    World world;
    FpsCounter& counter = world.GetRoot().AddChild("rate").Add<FpsCounter>();
    counter.updateInterval = 0.2f;
    world.Tick();
    Host::GetInstance().onPause();
    std::this_thread::sleep_for(std::chrono::milliseconds(250));
    Host::GetInstance().onResume();
    world.Tick();
    EXPECT_EQ(counter.text, "FPS:60");
    EXPECT_EQ(FpsCounter::GetLowIntervalCount(), 0);
}
