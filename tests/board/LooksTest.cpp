// The game is the same whether anybody looks or not.
#include "engine/Sprite.h"
#include "engine/Template.h"
#include "game/autoplay/AutoPlayer.h"
#include "tools/levels/RandomLevel.h"

#include <gtest/gtest.h>

TEST(Board, LooksChangeNothing) {
    Template::LoadAll("game");
    for (int seed = 1; seed <= 25; ++seed) {
        PlayedGame games[2];
        for (const bool hasLooks : {false, true}) {
            AutoPlayer player;
            GamePlay::hasLooks = hasLooks;
            games[hasLooks] = player.Play(MakeRandomLevel(std::uint64_t(seed)), 3);
            EXPECT_EQ(player.GetBoard().GetObject().GetAll<Sprite>().empty(), !hasLooks);
        }
        EXPECT_EQ(games[0].hash, games[1].hash) << "in level " << seed;
        EXPECT_EQ(games[0].ticks, games[1].ticks) << "in level " << seed;
    }
}
