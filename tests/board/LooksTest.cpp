// The game is the same whether anybody looks or not.
#include "engine/Template.h"
#include "tests/board/BoardScene.h"

#include <algorithm>

// Pieces that do something by themselves, and taps all over the board. Gives the state after every few frames.
static std::vector<std::uint64_t> PlayAll(bool hasLooks) {
    BoardScene board(R"(
        goal bubble 90
        goal balloon 90
        goal bread 90
        goal cube red 90
        drop cube red 3
        drop cube blue 3
        drop cube green 3
        drop rocket 1
        A = bubbleCannon_left
        B = balloonLauncher_right
        C = breadMachine
        D = rocketBox level 1
        E = ball_basket level 1
        F = bubbleContainer level 1
        G = ice_breaker_right level 2
        H = grass_generator level 1
        I = bubbleBox_2_2 level 2
        J = bowling red level 3
        K = big_rocket red up
        L = bear size 1
        M = magicPotion red level 1
        N = cube red gate in_1
        O = cube red gate out_1
        board
        * * * . . * * L *
        . * C J . r r r *
        K * * * * * * M *
        . * A r B * * * *
        * * * r D * * * F
        * * * r * * E * *
        N * * * . . . . G
        O r r r I . * r r
        * * * * . . * * *)",
                     1, hasLooks);
    std::vector<std::uint64_t> states;
    for (int i = 0; i < 60; ++i) {
        board.Tap(i * 5 % 9, i * 7 % 9);
        board.Tick(i % 4 * 15);
        states.push_back(board.game.GetHash());
    }
    return states;
}

TEST(Board, LooksChangeNothing) {
    Template::LoadAll("game");
    const std::vector<std::uint64_t> seen = PlayAll(true), unseen = PlayAll(false);
    const auto parting = std::ranges::mismatch(seen, unseen).in1;
    EXPECT_EQ(parting, seen.end()) << "they part after tap " << parting - seen.begin();
}
