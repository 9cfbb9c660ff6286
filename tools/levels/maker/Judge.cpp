/*
 * Plays a level with many seeds and condenses the games into a Verdict, from which limits, flaws
 * and the score for three stars are computed. Play can add further games to the same verdict,
 * while TryLuck starts a new one with random taps. Both leave the moves sorted, with lost games as
 * endless at the end, and the queries rely on this order for their binary searches and quantiles.
 * They also need at least one game, as they divide by the number of games or pick one of them.
 */
#include "tools/levels/maker/Judge.h"

#include <algorithm>
#include <cmath>

static void NoteGoals(const LevelFile& level, const PlayedGame& game, Verdict& verdict) {
    if (game.met.empty()) return;
    // The first target, met at move 7 of 15, counts as early, but at move 8 it doesn't.
    verdict.early += game.met[0] * 2 < game.moves;
    int cubes = 0, others = 0;
    for (std::size_t i = 0; i < game.met.size(); ++i) {
        int& last = level.mTargets[i].mItemType == EItemType::cube ? cubes : others;
        last = std::max(last, game.met[i]);
    }
    verdict.filled += others > 0 && cubes > others;
}

void Judge::Play(LevelFile level, int first, int games, int mostMoves, Verdict& verdict) {
    mPlayer.hasSense = true;
    level.mMoveLimit = mostMoves;
    double* const means[] = {&verdict.waits, &verdict.gaps, &verdict.boosted, &verdict.shuffles};
    // Turns the means of earlier games back into sums, so that the new games can be added and all
    // weigh the same. A later call needs other seeds, or it would count the same games twice.
    for (double* const mean : means) *mean *= double(verdict.moves.size());
    for (int seed = first; seed < first + games; ++seed) {
        const PlayedGame game = mPlayer.Play(level, std::uint64_t(seed));
        const bool isWon = game.outcome == Outcome::won;
        verdict.stuck += game.outcome == Outcome::stuck;
        verdict.failed += game.outcome == Outcome::failed;
        verdict.moves.push_back(isWon ? game.moves : Verdict::endless);
        if (isWon) verdict.wins.push_back({game.moves, game.score}), NoteGoals(level, game, verdict);
        verdict.waits += double(game.longestWait) / std::max(1, game.moves);
        verdict.gaps += game.gaps, verdict.boosted += game.boosted, verdict.shuffles += game.shuffles;
    }
    for (double* const mean : means) *mean /= double(verdict.moves.size());
    std::ranges::sort(verdict.moves);
}

Verdict Judge::TryLuck(LevelFile level) {
    constexpr int games = 30;
    // Play and TryLuck share the player, so each sets this before its games.
    mPlayer.hasSense = false;
    level.mMoveLimit = 99;
    Verdict verdict;
    for (int seed = 1; seed <= games; ++seed) {
        const PlayedGame game = mPlayer.Play(level, std::uint64_t(seed));
        verdict.moves.push_back(game.outcome == Outcome::won ? game.moves : Verdict::endless);
    }
    std::ranges::sort(verdict.moves);
    return verdict;
}

int Verdict::GetMoves(double share) const {
    // Of 40 games, a share of 0.5 takes the 20th, at index 19. The clamp keeps a share of 0 at the
    // first game.
    const auto place = std::lround(share * double(moves.size())) - 1;
    return moves[std::size_t(std::clamp<long>(place, 0, std::ssize(moves) - 1))];
}

int Verdict::GetNearestLimit(double share) const {
    const int limit = GetMoves(share);
    // If 48% win within 19 moves and 55% within 20, a share of 0.5 gives 19. Where too few games
    // are won at all, this gives 999 or 1000, so callers have to bound it.
    return share - GetWins(limit - 1) < GetWins(limit) - share ? limit - 1 : limit;
}

double Verdict::GetWins(int limit) const {
    return double(std::ranges::upper_bound(moves, limit) - moves.begin()) / double(moves.size());
}

double Verdict::GetLosers(int limit, int most) const {
    // Time bombs ended some of the endless games at the tail, and more moves wouldn't have helped
    // there, so that many are left out. The games must have been played up to limit + most, or
    // near losses look endless.
    const auto lost = std::ranges::upper_bound(moves, limit), end = moves.end() - failed;
    return lost >= end
               ? 0
               : double(std::min(std::ranges::upper_bound(moves, limit + most), end) - lost) / double(end - lost);
}

bool Verdict::IsHopeless() const { return GetMoves(0.5) > 45 || GetMoves(0.5) < 8; }

// After few games, chance decides how near the losers came. So the spread of all games tells how many losers to expect.
double Verdict::ExpectLosers(int limit, int most) const {
    const double half = GetMoves(0.5);
    double spread = 0;
    // Distances are logarithms, so half and double the median weigh the same. The cap at three
    // times the median keeps endless games from swamping the rest.
    for (const int game : moves) spread += std::abs(std::log(std::min<double>(game, 3 * half) / half));
    // For a normal distribution, 1.25 turns the mean deviation into a standard one. The lower
    // bound avoids a division by zero when all games are equally long.
    spread = std::max(0.05, 1.25 * spread / double(moves.size()));
    // This is twice the normal tail, but the 2 cancels out below. With a median of 20, a spread of
    // 0.25 and limit 20, about 0.63 of the losers lack up to 5 moves.
    const auto getLost = [&](int after) { return std::erfc(std::log(after / half) / spread / std::sqrt(2.0)); };
    return 1 - getLost(limit + most) / std::max(0.001, getLost(limit));
}

double Verdict::GetFlaws(double share) const {
    constexpr double expected = 15; // losers that count as much as what is expected
    const int limit = GetNearestLimit(share);
    if (limit >= endless || GetMoves(0.5) >= endless) return 100;
    const double losers = std::max(0.0, (1 - GetWins(limit)) * double(moves.size()) - failed);
    const auto getShare = [&](int most) {
        // With 45 losers, a measured 0.8 and an expected 0.6 give (36 + 9) / 60 = 0.75.
        return (GetLosers(limit, most) * losers + ExpectLosers(limit, most) * expected) / (losers + expected);
    };
    // Limits from 17 to 19 cost nothing; 14 costs 2 + 0.9, and 25 costs 0.9.
    const double length = std::max(0, 15 - limit) * 2 + std::max(0, 17 - limit) * 0.3 + std::max(0, limit - 19) * 0.15;
    const double step = std::max(0.0, std::abs(GetWins(limit) - share) - 0.04);
    const double won = std::max(1.0, double(wins.size()));
    const double order = 4 * std::max(0.0, early / won - 0.4) + 12 * std::max(0.0, filled / won - 0.25);
    const double luck = 8 * std::max(0.0, 0.5 - double(GetMoves(0.1)) / limit); // over before it has begun
    // The second term makes it steeper beyond 0.06: gaps of 0.08 cost 0.32 + 1.2.
    const double dry = 8 * std::max(0.0, gaps - 0.04) + 60 * std::max(0.0, gaps - 0.06);
    const double dull = 20 * std::max(0.0, 0.12 - boosted) + 2 * std::max(0.0, shuffles - 0.2);
    return 5 * std::max(0.0, 0.9 - getShare(close)) + 5 * (1 - getShare(far)) + length + 4 * step + order + luck +
           waits + dry + dull;
}

// Each move that is left becomes a rocket, which is worth 100 and takes a few cubes along.
int Verdict::GetFullScore(int limit) const {
    std::vector<int> scores;
    for (const auto& [used, score] : wins)
        if (used <= limit) scores.push_back(score + 130 * (limit - used));
    if (scores.empty()) return 1000;
    std::ranges::sort(scores);
    // Takes the score at seven tenths, the 8th of 10, and rounds it down to a multiple of 50, so
    // 4321 becomes 4300.
    return std::max(100, scores[scores.size() * 7 / 10] / 50 * 50);
}
