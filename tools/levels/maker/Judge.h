// Plays a draft many times and tells how good it is, how many moves it should have, and what its stars cost.
#pragma once

#include "game/autoplay/AutoPlayer.h"

#include <vector>

struct Verdict {
    std::vector<int> moves;                // of each game, sorted; endless for one that wasn't won
    std::vector<std::pair<int, int>> wins; // moves and score
    int stuck = 0;                         // games that ended with nothing to tap
    int failed = 0;                        // and those that a time bomb ended
    int early = 0;                         // won games in which the first goal was met within half of the moves
    int filled = 0;                        // and those in which cubes came last, after something else
    double waits = 0;                      // moves without any gain, as a share of all
    double gaps = 0;                       // the share of cells that lie empty
    double boosted = 0;                    // the share of the progress that boosters bring
    double shuffles = 0;                   // of each game, as there was nothing to tap
    static constexpr int endless = 1000;
    static constexpr int close = 5, far = 20; // moves that a loser lacks

    int GetMoves(double share) const;            // within which this share of the games is won
    int GetNearestLimit(double share) const;     // that gives about this share
    double GetWins(int limit) const;             // the share that is won within so many
    double GetLosers(int limit, int most) const; // of those who lose, the share that lacks up to so many moves
    double ExpectLosers(int limit, int most) const;
    bool IsHopeless() const;             // far too long, or over at once
    double GetFlaws(double share) const; // 0 is perfect: not too short or long, won at the last moment, lively
    int GetFullScore(int limit) const;   // for three stars
};

class Judge {
public:
    static constexpr int patience = 80; // moves that are enough to see how a level goes

    // Games from one seed on, cut off after so many moves.
    void Play(LevelFile level, int first, int games, int mostMoves, Verdict& verdict);
    Verdict TryLuck(LevelFile level); // a few games of random taps

private:
    AutoPlayer mPlayer;
};
