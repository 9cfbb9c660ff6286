// Plays levels by itself, without looks and with nothing else of the game around the board, as fast as the machine
// allows. The same level and seed give the same game to the last number.
//
//     AutoPlayer player;
//     const PlayedGame game = player.Play(level, 7);
#pragma once

#include "engine/base/Random.h"
#include "engine/scene/World.h"
#include "game/board/level/LevelFile.h"

#include <cstdint>
#include <vector>

class GamePlay;

enum class Outcome { won, moves, failed, stuck }; // moves: they are used up; stuck: nothing can be tapped any more

struct PlayedGame {
    Outcome outcome = Outcome::stuck;
    int moves = 0, score = 0, ticks = 0;
    int longestWait = 0;    // moves in a row in which no goal came nearer
    double gaps = 0;        // the average share of cells where nothing lies
    double boosted = 0;     // the share of what the goals gained that boosters brought
    int shuffles = 0;       // as there was nothing to tap
    std::vector<int> met;   // after how many moves each goal was met; 0 for one that is still open
    std::uint64_t hash = 0; // of the board at the end
    std::string trouble;    // when it got stuck: the gates, and all that is on the board
};

class AutoPlayer {
public:
    AutoPlayer();
    ~AutoPlayer();

    PlayedGame Play(LevelFile level, std::uint64_t seed);
    GamePlay& GetBoard() { return mGame; }

    bool usesTools = false; // cross rockets and ferris wheels, now and then
    // With this, it waits until the board is at rest and takes what helps most, as somebody does who knows the game.
    // Otherwise it taps the largest of a few groups, which finds more faults than wins.
    bool hasSense = false;

private:
    bool IsOver(Outcome& outcome) const;
    bool IsAtRest() const;
    bool TapSomething();
    CellPos ChooseLargest(const std::vector<CellPos>& taps);
    void UseTool();

    World mWorld;
    GamePlay& mGame;
    Random mTaste;             // its own, so that the board's numbers are those of any player
    bool mTookBooster = false; // with the last tap
};
