// Files that can't be played are reported once, and the game goes on.
#include "engine/device/Sound.h"

#include "engine/base/Assets.h"

#include <gtest/gtest.h>
#include <unistd.h>

#include <algorithm>
#include <fstream>

TEST(Sound, ReportsABadFileOnce) {
    const auto folder = std::filesystem::temp_directory_path() / ("sound-test-" + std::to_string(getpid()));
    std::filesystem::create_directories(folder / "sounds");
    std::ofstream(folder / "sounds/damaged.ogg") << "no sound at all";
    Assets::GetRoots().push_back(folder);
    setenv("SDL_AUDIODRIVER", "dummy", true);

    Sound sound;
    sound.Open();
    testing::internal::CaptureStderr();
    for (int i = 0; i < 2; ++i) {
        sound.Play("missing");
        sound.Play("damaged");
        sound.Play("");
    }
    const std::string log = testing::internal::GetCapturedStderr();
    EXPECT_EQ(std::count(log.begin(), log.end(), '\n'), 2) << log;
    EXPECT_FALSE(sound.PlayMusic("damaged", true));

    Assets::GetRoots().pop_back();
    std::filesystem::remove_all(folder);
}
