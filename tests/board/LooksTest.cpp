// What can be seen of the board, and that the game is the same whether anybody looks or not.
#include "engine/picture/Sprite.h"
#include "engine/scene/Template.h"
#include "game/autoplay/AutoPlayer.h"
#include "tests/board/BoardScene.h"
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

TEST(Board, WhatABlastCantHarmSways) {
    Template::LoadAll("game");
    for (const char* const piece : {"horse", "box blue", "penguin close", "cube red net 1"}) {
        SCOPED_TRACE(piece);
        BoardScene scene(std::string("goal cube red 9\nH = ") + piece + "\nboard\nH r r\n", 1, true);
        scene.Tap(1, 0);
        scene.Tick(3);
        bool isTilted = false;
        const auto look = [&](const Object& object) { isTilted |= object.rotation != 0; };
        const CellData& cell = *scene.game.GetCell(0, 0);
        scene.game.GetItemView(cell.mItemIndex)->GetObject().ForEach(look);
        scene.game.GetCellView(cell)->GetObject().ForEach(look);
        EXPECT_TRUE(isTilted);
    }
}
