// Makes the levels that nobody has drawn by hand: levelmaker IDEAS LEVELS [FIRST LAST [ORDER]]
//
// The same ideas give the same levels. JOBS processes share the work. Each level is told with a line: its number, mood,
// moves, the share of games won with them, flaws, and what it is about. A drawing that somebody has changed stays as it
// is. There are other orders:
//
//     missing        makes those that have no drawing, and so goes on with what was stopped
//     moves [GAMES]  leaves the boards, and sets only the limits anew; more games are more exact
//     wins GAMES     changes nothing, and tells how fresh games end; see tools/levels/check
#include "engine/base/Log.h"
#include "tools/levels/maker/Contest.h"

#include <sys/mman.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <atomic>
#include <cstdio>
#include <cstdlib>
#include <functional>
#include <random>

namespace {

constexpr int gamesForLimits = 240;
constexpr std::size_t draftsALevel = 40;

std::filesystem::path folder; // of the drawings

std::filesystem::path GetPath(int number) { return folder / fmt::format("{:04}.txt", number); }

void MakeLevel(Judge& judge, DraftMaker& maker, const LevelPlan& plan) {
    constexpr double tolerable = 4; // flaws
    Winner best;
    for (int turn = 0; turn < 3 && (turn == 0 || best.flaws > tolerable); ++turn) {
        LevelPlan wish = plan;
        wish.isPicture &= turn < 2;
        if (best.drawing.level.mMoveLimit <= fewestMoves + 1) wish.more = turn;
        const std::vector<Draft> drafts = maker.Make(wish, plan.IsFinale() ? 2 * draftsALevel : draftsALevel, turn);
        Winner winner = ChooseDraft(judge, plan, drafts, gamesForLimits);
        if (turn == 0 || winner.flaws < best.flaws) best = std::move(winner);
    }
    if (best.drawing.about.empty()) return LogError("{} finds no place in level {}", plan.main->name, plan.number);
    SaveDrawing(GetPath(plan.number), best.drawing);
    fmt::print("{}\t{}\t{}\t{:.3f}\t{:.2f}\t{}\n", plan.number, int(plan.mood), best.drawing.level.mMoveLimit,
               best.wins, best.flaws, best.drawing.about);
}

void SetMoves(Judge& judge, const LevelPlan& plan, int games) {
    std::optional<Drawing> drawing = ReadDrawing(GetPath(plan.number));
    if (!drawing || drawing->isByHand) return;
    const LevelFile before = drawing->level;
    const LevelNotes notes = drawing->notes;
    const int& moves = drawing->level.mMoveLimit;
    const double wins = SetLimits(judge, plan, games, *drawing).GetWins(moves);
    if (moves == before.mMoveLimit && drawing->level.mCells == before.mCells && drawing->notes == notes) return;
    SaveDrawing(GetPath(plan.number), *drawing);
    fmt::print("{}\t{}\t{}\t{:.3f}\n", plan.number, before.mMoveLimit, moves, wins);
}

// Takes the boards that stay, and leaves the plans for the others.
void TakeBoards(DraftMaker& maker, std::vector<LevelPlan>& plans, bool onlyMissing) {
    for (const auto& entry : std::filesystem::directory_iterator(folder)) {
        const int number = std::atoi(entry.path().stem().c_str());
        const auto drawing = number > 0 ? ReadDrawing(entry.path()) : std::nullopt;
        if (!drawing) continue;
        const auto plan = std::ranges::find(plans, number, &LevelPlan::number);
        const bool stays = plan == plans.end() || onlyMissing || drawing->isByHand;
        if (!stays) continue;
        maker.Take(drawing->level, number);
        if (plan != plans.end()) plans.erase(plan);
    }
}

void TellWins(Judge& judge, const LevelPlan& plan, int games, int seed) {
    const std::optional<Drawing> drawing = ReadDrawing(GetPath(plan.number));
    if (!drawing) return;
    const int hardness = drawing->notes.hardness, limit = drawing->level.mMoveLimit;
    if (hardness > 0) games *= 5; // their bounds are narrow
    const double wish = hardness > 0              ? GetHardWins(hardness)
                        : plan.mood == Mood::hard ? GetUsualWins(plan.number) // somebody drew another one there
                                                  : plan.wins;
    const int enough = limit + Verdict::far;
    Verdict verdict;
    judge.Play(drawing->level, seed, games, enough, verdict);
    const double won = std::max(1.0, double(verdict.wins.size()));
    fmt::print("{}\t{}\t{}\t{}\t{}\t{:.3f}\t{:.3f}\t{}\t{:.3f}\t{:.3f}\t{:.3f}\t{:.3f}\t{:.3f}\t{:.3f}\t{:.3f}\t{:.3f}"
               "\t{:.2f}\n",
               plan.number, hardness, limit, games, verdict.stuck, verdict.GetWins(limit), wish,
               std::min(enough, verdict.GetNearestLimit(wish)), verdict.GetLosers(limit, Verdict::close),
               1 - verdict.GetLosers(limit, Verdict::far), verdict.early / won, verdict.filled / won,
               verdict.failed / double(games), verdict.gaps, verdict.boosted, verdict.shuffles, verdict.GetFlaws(wish));
}

// Each process takes the next one when it is ready.
void ForEach(const std::vector<LevelPlan>& plans, const std::function<void(Judge&, const LevelPlan&)>& work) {
    void* const shared =
        mmap(nullptr, sizeof(std::atomic<std::size_t>), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0);
    if (shared == MAP_FAILED) throw std::runtime_error("there is no memory to share");
    auto& next = *new (shared) std::atomic<std::size_t>(0);
    const char* const wish = std::getenv("JOBS");
    for (int jobs = wish ? std::max(1, std::atoi(wish)) : 1; jobs > 0; --jobs) {
        if (fork() != 0) continue;
        Judge judge;
        for (std::size_t i = next++; i < plans.size(); i = next++) {
            work(judge, plans[i]);
            std::fflush(stdout);
        }
        _exit(0);
    }
}

int WaitForAll() {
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
        (!needsGames && order != "make" && order != "missing")) {
        fmt::print(stderr, "usage: levelmaker IDEAS LEVELS [FIRST LAST [missing | moves [GAMES] | wins GAMES]]\n");
        return 2;
    }
    folder = argv[2];
    const int first = argc > 3 ? std::atoi(argv[3]) : 1, last = argc > 3 ? std::atoi(argv[4]) : 99999;
    const Ideas ideas(argv[1]);
    std::vector<LevelPlan> plans = PlanLevels(ideas);
    if (order == "wins") {
        for (int number = plans.front().number - 1; number > 0; --number) {
            LevelPlan& plan = *plans.emplace(plans.begin());
            plan.number = number, plan.wins = 0; // as easy as it was drawn
        }
    }
    std::erase_if(plans, [&](const LevelPlan& plan) { return plan.number < first || plan.number > last; });
    DraftMaker maker(ideas);
    if (!needsGames) TakeBoards(maker, plans, order == "missing");
    const int seed = int(std::random_device()() % 1'000'000'000);
    ForEach(plans, [&](Judge& judge, const LevelPlan& plan) {
        if (order == "moves") SetMoves(judge, plan, games);
        else if (order == "wins") TellWins(judge, plan, games, seed);
        else MakeLevel(judge, maker, plan);
    });
    return WaitForAll();
}
