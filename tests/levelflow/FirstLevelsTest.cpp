// The levels that every player begins with, played by somebody with sense.
#include "engine/base/Assets.h"
#include "game/autoplay/AutoPlayer.h"
#include "game/board/level/LevelText.h"

#include <gtest/gtest.h>

TEST(FirstLevels, AreAlwaysWonAndTheOthersCanBe) {
    AutoPlayer player;
    player.hasSense = true;
    for (int number = 1; number <= 20; ++number) {
        const LevelFile level = DrawLevel(Assets::Read(fmt::format("levels/{:04}.txt", number)).value_or(""));
        int won = 0;
        for (std::uint64_t seed = 1; seed <= 20; ++seed) won += player.Play(level, seed).outcome == Outcome::won;
        EXPECT_GE(won, number <= 5 ? 20 : 1) << number;
    }
}
