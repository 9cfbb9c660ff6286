// The spread of moves that its games needed tells which limit gives the wished share of wins.
#include "tools/levels/maker/Limits.h"

#include <algorithm>

static constexpr int trial = 40, limitOfLimits = 99;

// Other games than those that chose the draft, as these were lucky ones; and for each level its own, or all would err to
// the same side.
static int GetFirstSeed(int level) { return 1'000'000 + level * 10'000; }

static LevelNotes NoteHard(const LevelPlan& plan, const Verdict& verdict, int moves) {
    LevelNotes notes{plan.hardness, {}};
    for (const auto& [fails, share] : {std::pair(3, 0.4), std::pair(6, 0.6)}) {
        moves = std::min(limitOfLimits, std::max(moves + 2, verdict.GetNearestLimit(share)));
        notes.easier.push_back({fails, moves});
    }
    return notes;
}

double SetLimits(Judge& judge, const LevelPlan& plan, int games, Drawing& drawing) {
    auto& [about, level, notes, isByHand] = drawing;
    const bool isHard = plan.mood == Mood::hard;
    if (isHard) games = games * 5 / 2; // a move too many makes it an easy one
    const int seed = GetFirstSeed(plan.number);
    Verdict verdict;
    judge.Play(level, seed, trial, Judge::patience, verdict);
    const int enough = verdict.GetMoves(isHard ? 0.75 : std::min(0.95, plan.wins + 0.2)) + 6;
    judge.Play(level, seed + trial, games - trial, std::min(enough, Judge::patience), verdict);

    level.mMoveLimit = std::min(limitOfLimits, verdict.GetNearestLimit(plan.wins));
    level.mStarScore3 = verdict.GetFullScore(level.mMoveLimit);
    level.mStarScore2 = level.mStarScore3 * 71 / 100;
    level.mStarScore1 = level.mStarScore3 * 32 / 100;
    notes = isHard ? NoteHard(plan, verdict, level.mMoveLimit) : LevelNotes();
    return verdict.GetWins(level.mMoveLimit);
}
