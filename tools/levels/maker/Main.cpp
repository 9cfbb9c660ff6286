// Makes the levels that nobody has drawn by hand: levelmaker IDEAS LEVELS [FIRST LAST [ORDER]]
//
// The same ideas give the same levels. JOBS processes share the work. Each level is told with a line: its number, main
// piece, mood, moves, the share of games won with them, flaws, and what it is about. A drawing that somebody has
// changed stays as it is. There are other orders:
//
//     unplayed       draws the levels without playing them
//     moves [GAMES]  leaves the boards, and sets only the limits anew; more games are more exact
//     wins GAMES     changes nothing, and tells how often fresh games are won; see tools/levels/check
#include "engine/Log.h"
#include "tools/levels/maker/Drafts.h"
#include "tools/levels/maker/Limits.h"

#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <functional>
#include <random>

namespace {

constexpr int firstLook = 10, shortTrial = 40;
constexpr int gamesForLimits = 400;
constexpr std::size_t draftsALevel = 15;
constexpr double goodEnough = 0.8, tolerable = 1.7; // flaws; spare drafts have a chance when none is tolerable

std::filesystem::path folder; // of the drawings

std::filesystem::path GetPath(int number) { return folder / fmt::format("{:04}.txt", number); }

struct Work {
    LevelPlan plan;
    std::vector<Draft> drafts;
};

struct Choice {
    const Draft* draft = nullptr;
    Verdict verdict;
    double flaws = 1000;
};

Choice ChooseDraft(Judge& judge, const Work& work) {
    Choice best;
    for (const Draft& draft : work.drafts) {
        Verdict trial;
        judge.Play(draft.level, 1, firstLook, Judge::patience, trial);
        if (trial.IsHopeless()) continue;
        judge.Play(draft.level, 1 + firstLook, shortTrial - firstLook, Judge::patience, trial);
        judge.TryLuck(draft.level, work.plan.wins, trial);
        if (const double flaws = trial.GetFlaws(work.plan.wins); flaws < best.flaws)
            best = {&draft, std::move(trial), flaws};
        const bool isSpare = std::size_t(&draft - work.drafts.data()) + 1 >= DraftMaker::usualDrafts;
        if (best.flaws < (isSpare ? tolerable : goodEnough)) break;
    }
    if (!best.draft) {
        best.draft = &work.drafts.front();
        judge.Play(best.draft->level, 1, shortTrial, Judge::patience, best.verdict);
    }
    return best;
}

void MakeLevel(Judge& judge, const Work& work) {
    const LevelPlan& plan = work.plan;
    if (work.drafts.empty()) return LogError("{} finds no place in level {}", plan.main->name, plan.number);
    const Choice choice = ChooseDraft(judge, work);
    Drawing drawing{choice.draft->about, choice.draft->level, {}};
    const double wins = SetLimits(judge, plan, gamesForLimits, drawing);
    SaveDrawing(GetPath(plan.number), drawing);
    fmt::print("{}\t{}\t{}\t{}\t{:.3f}\t{:.2f}\t{}\n", plan.number, plan.main->name, int(plan.mood),
               drawing.level.mMoveLimit, wins, choice.flaws, drawing.about);
}

void SetMoves(Judge& judge, const LevelPlan& plan, int games) {
    std::optional<Drawing> drawing = ReadDrawing(GetPath(plan.number));
    if (!drawing || drawing->isByHand) return;
    const int before = drawing->level.mMoveLimit;
    const LevelNotes notes = drawing->notes;
    const double wins = SetLimits(judge, plan, games, *drawing);
    if (drawing->level.mMoveLimit == before && drawing->notes == notes) return;
    SaveDrawing(GetPath(plan.number), *drawing);
    fmt::print("{}\t{}\t{}\t{:.3f}\n", plan.number, before, drawing->level.mMoveLimit, wins);
}

void SaveUnplayed(const Work& work) {
    if (work.drafts.empty()) return;
    Drawing drawing{work.drafts.front().about, work.drafts.front().level, {}};
    drawing.level.mMoveLimit = 30, drawing.level.mStarScore3 = 3000;
    SaveDrawing(GetPath(work.plan.number), drawing);
}

std::vector<Work> Draw(const Ideas& ideas, const std::vector<LevelPlan>& plans) {
    DraftMaker maker(ideas);
    std::set<int> byHand;
    for (const auto& entry : std::filesystem::directory_iterator(folder)) {
        const int number = std::atoi(entry.path().stem().c_str());
        const auto drawing = number > 0 ? ReadDrawing(entry.path()) : std::nullopt;
        if (!drawing || !drawing->isByHand) continue;
        maker.Take(drawing->level);
        byHand.insert(number);
    }
    std::vector<Work> all;
    for (const LevelPlan& plan : plans) { // also those that nobody wants, as no two are alike
        Work work{plan, maker.Make(plan, draftsALevel)};
        if (!byHand.contains(plan.number)) all.push_back(std::move(work));
    }
    return all;
}

void TellWins(Judge& judge, const LevelPlan& plan, int games, int seed) {
    const std::optional<Drawing> drawing = ReadDrawing(GetPath(plan.number));
    if (!drawing) return;
    const int hardness = drawing->notes.hardness, limit = drawing->level.mMoveLimit;
    if (hardness > 0) games *= 5; // their bounds are narrow
    const double wish = hardness > 0 ? GetHardWins(hardness) : plan.wins;
    const int enough = limit + limit / 3 + 1;
    Verdict verdict;
    judge.Play(drawing->level, seed, games, enough, verdict);
    fmt::print("{}\t{}\t{}\t{}\t{}\t{:.3f}\t{:.3f}\t{}\n", plan.number, hardness, limit, games, verdict.stuck,
               verdict.GetWins(limit), wish, std::min(enough, verdict.GetNearestLimit(wish)));
}

// Each process has every so manieth level, as neighbours take about the same time.
template <class Item>
int ForEach(const std::vector<Item>& items, const std::function<void(Judge&, const Item&)>& work) {
    const char* const wish = std::getenv("JOBS");
    const std::size_t jobs = wish ? std::size_t(std::max(1, std::atoi(wish))) : 1;
    for (std::size_t job = 0; job < jobs; ++job) {
        if (fork() != 0) continue;
        Judge judge;
        for (std::size_t i = job; i < items.size(); i += jobs) {
            work(judge, items[i]);
            std::fflush(stdout);
        }
        _exit(0);
    }
    int status = 0;
    for (int child = 0; wait(&child) > 0;) status |= child;
    return status != 0;
}

} // namespace

int main(int argc, char** argv) {
    const std::string_view order = argc > 5 ? argv[5] : "make";
    const int games = argc > 6 ? std::atoi(argv[6]) : order == "moves" ? gamesForLimits : 0;
    const bool needsGames = order == "moves" || order == "wins";
    if (argc < 3 || argc == 4 || argc > 7 || needsGames != (games > 0) ||
        (!needsGames && order != "make" && order != "unplayed")) {
        fmt::print(stderr, "usage: levelmaker IDEAS LEVELS [FIRST LAST [unplayed | moves [GAMES] | wins GAMES]]\n");
        return 2;
    }
    folder = argv[2];
    const int first = argc > 3 ? std::atoi(argv[3]) : 1, last = argc > 3 ? std::atoi(argv[4]) : 99999;
    const Ideas ideas(argv[1]);
    std::vector<LevelPlan> plans = PlanLevels(ideas);
    const auto isElsewhere = [&](const LevelPlan& plan) { return plan.number < first || plan.number > last; };
    if (order == "moves") {
        std::erase_if(plans, isElsewhere);
        return ForEach<LevelPlan>(plans, [&](Judge& judge, const LevelPlan& plan) { SetMoves(judge, plan, games); });
    }
    if (order == "wins") {
        for (int number = plans.front().number - 1; number > 0; --number)
            plans.insert(plans.begin(), {.number = number, .wins = 0}); // as easy as it was drawn
        std::erase_if(plans, isElsewhere);
        const int seed = int(std::random_device()() % 1'000'000'000);
        return ForEach<LevelPlan>(plans,
                                  [&](Judge& judge, const LevelPlan& plan) { TellWins(judge, plan, games, seed); });
    }
    std::vector<Work> all = Draw(ideas, plans);
    std::erase_if(all, [&](const Work& work) { return isElsewhere(work.plan); });
    if (order == "unplayed") {
        std::ranges::for_each(all, SaveUnplayed);
        return 0;
    }
    return ForEach<Work>(all, MakeLevel);
}
