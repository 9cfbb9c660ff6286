// Counts over many games.
#include "tools/levels/maker/Judge.h"

#include <algorithm>
#include <cmath>

void Judge::Play(LevelFile level, int first, int games, int mostMoves, Verdict& verdict) {
    mPlayer.hasSense = true;
    level.mMoveLimit = mostMoves;
    const double before = double(verdict.moves.size());
    double waits = verdict.waits * before, gaps = verdict.gaps * before;
    for (int seed = first; seed < first + games; ++seed) {
        const PlayedGame game = mPlayer.Play(level, std::uint64_t(seed));
        const bool isWon = game.outcome == Outcome::won;
        verdict.stuck += game.outcome == Outcome::stuck;
        verdict.moves.push_back(isWon ? game.moves : Verdict::endless);
        if (isWon) verdict.wins.push_back({game.moves, game.score});
        waits += double(game.longestWait) / std::max(1, game.moves);
        gaps += game.gaps;
    }
    verdict.waits = waits / double(verdict.moves.size());
    verdict.gaps = gaps / double(verdict.moves.size());
    std::ranges::sort(verdict.moves);
}

void Judge::TryLuck(LevelFile level, double share, Verdict& verdict) {
    constexpr int games = 8;
    mPlayer.hasSense = false;
    level.mMoveLimit = std::min(99, verdict.GetMoves(share));
    int won = 0;
    for (int seed = 1; seed <= games; ++seed) won += mPlayer.Play(level, std::uint64_t(seed)).outcome == Outcome::won;
    verdict.luck = double(won) / games;
}

int Verdict::GetMoves(double share) const {
    const auto place = std::lround(share * double(moves.size())) - 1;
    return moves[std::size_t(std::clamp<long>(place, 0, std::ssize(moves) - 1))];
}

int Verdict::GetNearestLimit(double share) const {
    const int limit = GetMoves(share);
    return share - GetWins(limit - 1) < GetWins(limit) - share ? limit - 1 : limit;
}

double Verdict::GetWins(int limit) const {
    return double(std::ranges::upper_bound(moves, limit) - moves.begin()) / double(moves.size());
}

bool Verdict::IsHopeless() const { return GetMoves(0.5) > 50 || GetMoves(0.5) < 6; }

double Verdict::GetFlaws(double share) const {
    const double limit = GetMoves(std::min(0.95, share + 0.04)), half = GetMoves(0.5),
                 most = std::min(150, GetMoves(0.9));
    if (limit >= endless || half >= endless) return 100;
    const double length = std::abs(std::log(half / 20)), spread = std::max(0.0, most / half - 1.6);
    const double ends = std::max(0.0, 14 - limit) * 0.4 + std::max(0.0, limit - 38) * 0.12;
    const double step = std::max(0.0, std::abs(GetWins(GetMoves(share)) - share) - 0.04);
    const double empty = std::max(0.0, gaps - 0.04);
    return length + spread + 2 * waits + ends + 4 * step + 1.5 * luck + 8 * empty;
}

// Each move that is left becomes a rocket, which is worth 100 and takes a few cubes along.
int Verdict::GetFullScore(int limit) const {
    std::vector<int> scores;
    for (const auto& [used, score] : wins)
        if (used <= limit) scores.push_back(score + 130 * (limit - used));
    if (scores.empty()) return 1000;
    std::ranges::sort(scores);
    return std::max(100, scores[scores.size() * 7 / 10] / 50 * 50);
}
