// Plays a draft many times and tells how good it is, how many moves it should have, and what its stars cost.
#pragma once

#include "game/autoplay/AutoPlayer.h"

#include <vector>

struct Verdict {
    std::vector<int> moves;                // of each game, sorted; endless for one that wasn't won
    std::vector<std::pair<int, int>> wins; // moves and score
    int stuck = 0;                         // games that ended with nothing to tap
    double luck = 0;  // the share of games that somebody without sense wins in the same number of moves
    double waits = 0; // moves without any gain, as a share of all
    double gaps = 0;  // the share of cells that lie empty
    static constexpr int endless = 1000;

    int GetMoves(double share) const;        // within which this share of the games is won
    int GetNearestLimit(double share) const; // that gives about this share
    double GetWins(int limit) const;         // the share that is won within so many
    bool IsHopeless() const;                 // far too long, or over at once
    double GetFlaws(double share) const;     // 0 is perfect: not too short or long, fair, lively
    int GetFullScore(int limit) const;       // for three stars
};

class Judge {
public:
    static constexpr int patience = 80; // moves that are enough to see how a level goes

    // Games from one seed on, cut off after so many moves.
    void Play(LevelFile level, int first, int games, int mostMoves, Verdict& verdict);
    void TryLuck(LevelFile level, double share, Verdict& verdict);

private:
    AutoPlayer mPlayer;
};
