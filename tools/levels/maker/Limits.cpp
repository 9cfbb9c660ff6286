// The spread of moves that its games needed tells which limit gives the wished share of wins.
#include "tools/levels/maker/Limits.h"

#include <algorithm>

static constexpr int firstSeed = 1001; // other games than those that chose the draft, which were lucky ones
static constexpr int trial = 40, usualGames = 400, hardGames = 1000; // a move too many makes a hard level an easy one
static constexpr int limitOfLimits = 99;

static LevelNotes NoteHard(const LevelPlan& plan, const Verdict& verdict, int moves) {
    LevelNotes notes{plan.hardness, {}};
    for (const auto& [fails, share] : {std::pair(3, 0.4), std::pair(6, 0.6)}) {
        moves = std::min(limitOfLimits, std::max(moves + 2, verdict.GetNearestLimit(share)));
        notes.easier.push_back({fails, moves});
    }
    return notes;
}

double SetLimits(Judge& judge, const LevelPlan& plan, Drawing& drawing) {
    auto& [about, level, notes, isByHand] = drawing;
    const bool isHard = plan.mood == Mood::hard; // then its easier files need the rest of the spread, too
    Verdict verdict;
    judge.Play(level, firstSeed, trial, Judge::patience, verdict);
    const int enough = isHard ? Judge::patience : verdict.GetMoves(std::min(0.95, plan.wins + 0.2)) + 6;
    judge.Play(level, firstSeed + trial, (isHard ? hardGames : usualGames) - trial, std::min(enough, Judge::patience),
               verdict);

    level.mMoveLimit = std::min(limitOfLimits, verdict.GetNearestLimit(plan.wins));
    level.mStarScore3 = verdict.GetFullScore(level.mMoveLimit);
    level.mStarScore2 = level.mStarScore3 * 71 / 100;
    level.mStarScore1 = level.mStarScore3 * 32 / 100;
    notes = isHard ? NoteHard(plan, verdict, level.mMoveLimit) : LevelNotes();
    return verdict.GetWins(level.mMoveLimit);
}
