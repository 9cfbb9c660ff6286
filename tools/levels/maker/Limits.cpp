// The games tell how many moves they needed. From that follows the limit with which the wished share of them would be
// won.
#include "tools/levels/maker/Limits.h"

#include "game/board/level/LevelCheck.h"

#include <algorithm>

static constexpr int trial = 40;

// The games that chose the draft were lucky ones, so others set its limit. Each level has its own, or all would err to
// the same side.
static int GetFirstSeed(int level) { return 1'000'000 + level * 10'000; }

static void AddEasier(std::vector<std::pair<int, int>>& easier, int fails, int moves, int before) {
    if (!easier.empty()) before = easier.back().second;
    moves = std::min(limitOfLimits, std::max(moves, before + 2));
    if (moves > before) easier.push_back({fails, moves});
}

// A player who fails a hard level soon has it as hard as others. One who goes on failing knows the game less than the
// program that plays here: in the end random taps win, too.
static std::vector<std::pair<int, int>> GetEasier(Judge& judge, const LevelPlan& plan, const Verdict& verdict,
                                                  const LevelFile& level) {
    std::vector<std::pair<int, int>> easier;
    if (plan.IsForEvents()) return easier;
    const int moves = level.mMoveLimit;
    if (plan.mood == Mood::hard) {
        AddEasier(easier, 3, verdict.GetNearestLimit(0.4), moves);
        AddEasier(easier, 6, verdict.GetNearestLimit(0.6), moves);
    } else AddEasier(easier, 6, moves * 3 / 2, moves);
    const Verdict luck = judge.TryLuck(MakeEasier(level, limitOfLimits));
    AddEasier(easier, 12, std::max(luck.GetMoves(0.35), moves * 11 / 5), moves);
    AddEasier(easier, 20, std::max(luck.GetMoves(0.55), moves * 16 / 5), moves);
    return easier;
}

static Verdict SetMoves(Judge& judge, const LevelPlan& plan, int games, LevelFile& level) {
    if (plan.mood == Mood::hard) games = games * 3 / 2; // a move too many makes it an easy one
    const int seed = GetFirstSeed(plan.number);
    Verdict verdict;
    judge.Play(level, seed, trial, Judge::patience, verdict);
    const int enough = verdict.GetMoves(std::min(0.95, plan.wins + 0.1)) + Verdict::far;
    judge.Play(level, seed + trial, games - trial, std::min(enough, Judge::patience), verdict);
    level.mMoveLimit = std::clamp(verdict.GetNearestLimit(plan.wins), fewestMoves, limitOfLimits);
    return verdict;
}

// Makes each time bomb as urgent as somebody with sense can bear. Bombs that he often reaches last, if at all, never go
// off, as most games would end by them.
static void SetTimers(Judge& judge, const LevelPlan& plan, LevelFile& level) {
    constexpr int games = 100;
    const double tolerable = 0.15 * (1 - plan.wins) * games; // of the lost ones
    const int moves = level.mMoveLimit;
    for (LevelFileCell& cell : level.mCells) {
        if (cell.GetItemType() != EItemType::timeBomb) continue;
        for (const int timer : {moves / 2, moves * 3 / 4, GetCalmTimer(moves)}) {
            cell.mTimer = std::uint8_t(timer);
            Verdict verdict;
            judge.Play(level, GetFirstSeed(plan.number) + 5000, games, moves, verdict);
            if (verdict.failed <= tolerable) break;
        }
    }
}

// Sees to it that no time bomb goes off with the last move, or after it. There it would hurry nobody, but would cost a
// player who lacks a little the offer of more moves.
static void CalmLateTimers(LevelFile& level) {
    const int moves = level.mMoveLimit;
    for (LevelFileCell& cell : level.mCells)
        if (cell.mTimer >= moves - 1) cell.mTimer = std::uint8_t(GetCalmTimer(moves));
}

Verdict SetLimits(Judge& judge, const LevelPlan& plan, int games, Drawing& drawing) {
    LevelFile& level = drawing.level;
    level = MakeEasier(std::move(level), limitOfLimits); // no time bomb goes off meanwhile
    Verdict verdict = SetMoves(judge, plan, games, level);
    if (LevelCheck::Holds(level.mCells, {EItemType::timeBomb})) { // who hurries to them plays otherwise
        SetTimers(judge, plan, level);
        verdict = SetMoves(judge, plan, games, level);
        CalmLateTimers(level);
    }
    level.mStarScore3 = verdict.GetFullScore(level.mMoveLimit);
    level.mStarScore2 = level.mStarScore3 * 71 / 100;
    level.mStarScore1 = level.mStarScore3 * 32 / 100;
    drawing.notes = {plan.hardness, GetEasier(judge, plan, verdict, level), plan.guide};
    return verdict;
}
