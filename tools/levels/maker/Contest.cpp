// After a few games the worse half of the drafts leaves, and the others play on, round after round. The limits of the
// last ones come from games that were no part of the contest.
#include "tools/levels/maker/Contest.h"

#include <algorithm>

namespace {

struct Entrant {
    const Draft* draft;
    Verdict verdict;
    double flaws = 0;
};

struct Round {
    int games; // until its end, those of earlier rounds included
    std::size_t stay;
};

constexpr Round rounds[] = {{2, 24}, {6, 11}, {18, 5}, {50, 3}, {100, 2}};

// So many moves show how far the losers were from winning.
int GetPatience(const Verdict& verdict, double wins) {
    if (verdict.moves.empty()) return 42;
    return std::min(Judge::patience, verdict.GetMoves(std::min(0.95, wins + 0.1)) + Verdict::far + 1);
}

std::vector<Entrant> Compete(Judge& judge, const LevelPlan& plan, const std::vector<Draft>& drafts) {
    std::vector<Entrant> field;
    for (const Draft& draft : drafts) field.push_back({&draft, {}});
    int played = 0;
    for (const Round& round : rounds) {
        for (Entrant& entrant : field) {
            Verdict& verdict = entrant.verdict;
            judge.Play(entrant.draft->level, 1 + played, round.games - played, GetPatience(verdict, plan.wins),
                       verdict);
            entrant.flaws = verdict.GetFlaws(plan.wins) + (verdict.IsHopeless() ? 50 : 0);
        }
        played = round.games;
        std::ranges::stable_sort(field, {}, &Entrant::flaws);
        field.resize(std::min(field.size(), round.stay));
    }
    return field;
}

bool IsGood(const LevelPlan& plan, const Verdict& verdict, int limit) {
    const bool isHard = plan.mood == Mood::hard;
    return limit >= 15 && verdict.GetLosers(limit, Verdict::close) > (isHard ? 0.42 : 0.57) &&
           verdict.GetLosers(limit, Verdict::far) > 0.93 && std::abs(verdict.GetWins(limit) - plan.wins) < 0.05;
}

} // namespace

Winner ChooseDraft(Judge& judge, const LevelPlan& plan, const std::vector<Draft>& drafts, int gamesForLimits) {
    Winner best;
    for (const Entrant& entrant : Compete(judge, plan, drafts)) {
        Winner winner{{entrant.draft->about, entrant.draft->level, {}}};
        const Verdict verdict = SetLimits(judge, plan, gamesForLimits, winner.drawing);
        const int limit = winner.drawing.level.mMoveLimit;
        winner.wins = verdict.GetWins(limit), winner.flaws = verdict.GetFlaws(plan.wins);
        const bool isForBeginners = plan.number <= lastForBeginners && !plan.IsForEvents();
        if (isForBeginners && winner.drawing.notes.easier.back().second >= limitOfLimits) winner.flaws += 3;
        const bool isGood = winner.flaws < (IsGood(plan, verdict, limit) ? 3.5 : 2.6);
        if (winner.flaws < best.flaws) best = std::move(winner);
        if (isGood) break;
    }
    return best;
}
