// Makes the levels that nobody has drawn by hand: levelmaker IDEAS LEVELS [FIRST LAST [unplayed]]
//
// The same ideas give the same levels. JOBS processes share the work. Each level is told with a line: its number, main
// piece, mood, moves, the share of games won with them, flaws, and what it is about. A drawing that somebody has
// changed stays as it is.
#include "engine/File.h"
#include "engine/Log.h"
#include "game/board/LevelText.h"
#include "tools/levels/maker/Drafts.h"
#include "tools/levels/maker/Judge.h"

#include <fmt/format.h>
#include <fmt/ranges.h>

#include <sys/wait.h>
#include <unistd.h>

#include <cstdio>
#include <cstdlib>
#include <fstream>

namespace {

constexpr int draftsALevel = 5, firstLook = 10, shortTrial = 40, longTrial = 110, hardTrial = 200, mostMoves = 80;
constexpr double goodEnough = 0.8; // flaws
constexpr double mostHardWins = 0.3;

// The first line that isn't a mark tells what the level is about, and the mark follows from all the rest.
std::string GetMark(std::string_view drawing) {
    std::uint32_t sum = 2166136261;
    for (const char letter : drawing) sum = (sum ^ std::uint8_t(letter)) * 16777619;
    return fmt::format("# made {:08x}\n", sum);
}

bool IsByHand(const std::filesystem::path& path) {
    const std::optional<std::string> text = ReadFile(path);
    if (!text) return false;
    const std::size_t end = text->find('\n') + 1;
    return text->substr(0, end) != GetMark(std::string_view(*text).substr(end));
}

struct Work {
    LevelPlan plan;
    std::vector<Draft> drafts;
};

std::string ListNotes(const Verdict& verdict, const LevelPlan& plan, int moves) {
    if (plan.mood != Mood::hard) return "";
    std::string text = plan.wins < 0.2 ? "hard 2\n" : "hard 1\n";
    int least = moves;
    for (const auto& [fails, share] : {std::pair(3, 0.4), std::pair(6, 0.6)}) {
        least = std::min(99, std::max(least + 2, verdict.GetMoves(share)));
        text += fmt::format("easier {} {}\n", fails, least);
    }
    return text;
}

void Save(int number, const std::string& about, const std::string& notes, LevelFile level,
          const std::filesystem::path& folder) {
    level.mStarScore1 = level.mStarScore3 * 32 / 100;
    level.mStarScore2 = level.mStarScore3 * 71 / 100;
    const std::string text = fmt::format("# {}\n{}{}", about, notes, WriteLevelText(level));
    std::ofstream(folder / fmt::format("{:04}.txt", number), std::ios::binary) << GetMark(text) << text;
}

struct Choice {
    const Draft* draft = nullptr;
    Verdict verdict;
    double flaws = 1000;
};

Choice ChooseDraft(Judge& judge, const Work& work) {
    Choice best;
    for (const Draft& draft : work.drafts) {
        Verdict trial;
        judge.Play(draft.level, 1, firstLook, mostMoves, trial);
        if (trial.IsHopeless()) continue;
        judge.Play(draft.level, 1 + firstLook, shortTrial - firstLook, mostMoves, trial);
        judge.TryLuck(draft.level, work.plan.wins, trial);
        if (const double flaws = trial.GetFlaws(work.plan.wins); flaws < best.flaws)
            best = {&draft, std::move(trial), flaws};
        if (best.flaws < goodEnough) break;
    }
    if (!best.draft) {
        best.draft = &work.drafts.front();
        judge.Play(best.draft->level, 1, shortTrial, mostMoves, best.verdict);
    }
    return best;
}

void MakeLevel(Judge& judge, const Work& work, const std::filesystem::path& folder) {
    const LevelPlan& plan = work.plan;
    if (work.drafts.empty()) return LogError("{} finds no place in level {}", plan.main->name, plan.number);
    auto [draft, verdict, flaws] = ChooseDraft(judge, work);
    const bool isHard = plan.mood == Mood::hard; // then its easier files need the rest of the curve, too
    const int enough = std::min(99, verdict.GetMoves(std::min(0.95, plan.wins + 0.15)) + 6);
    judge.Play(draft->level, 1 + shortTrial, (isHard ? hardTrial : longTrial) - shortTrial, isHard ? mostMoves : enough,
               verdict);

    LevelFile level = draft->level;
    level.mMoveLimit = std::min(99, verdict.GetMoves(plan.wins));
    if (isHard && verdict.GetWins(level.mMoveLimit) > mostHardWins) --level.mMoveLimit;
    level.mStarScore3 = verdict.GetFullScore(level.mMoveLimit);
    Save(plan.number, draft->about, ListNotes(verdict, plan, level.mMoveLimit), level, folder);
    fmt::print("{}\t{}\t{}\t{}\t{:.3f}\t{:.2f}\t{}\n", plan.number, plan.main->name, int(plan.mood), level.mMoveLimit,
               verdict.GetWins(level.mMoveLimit), flaws, draft->about);
    std::fflush(stdout);
}

void SaveUnplayed(const std::vector<Work>& all, const std::filesystem::path& folder) {
    for (const Work& work : all) {
        if (work.drafts.empty()) continue;
        LevelFile level = work.drafts.front().level;
        level.mMoveLimit = 30, level.mStarScore3 = 3000;
        Save(work.plan.number, work.drafts.front().about, "", std::move(level), folder);
    }
}

std::vector<Work> Prepare(const Ideas& ideas, const std::filesystem::path& folder, int first, int last) {
    DraftMaker maker(ideas);
    std::string fault;
    for (const auto& entry : std::filesystem::directory_iterator(folder))
        if (std::isdigit(entry.path().filename().string()[0]) && IsByHand(entry.path()))
            if (const auto level = ReadLevelText(ReadFile(entry.path()).value_or(""), fault)) maker.Take(*level);
    std::vector<Work> all;
    for (const LevelPlan& plan : PlanLevels(ideas)) {
        Work work{plan, maker.Make(plan, draftsALevel)};
        const auto path = folder / fmt::format("{:04}.txt", plan.number);
        if (plan.number >= first && plan.number <= last && !IsByHand(path)) all.push_back(std::move(work));
    }
    return all;
}

} // namespace

int main(int argc, char** argv) {
    if (argc != 3 && argc != 5 && argc != 6) {
        fmt::print(stderr, "usage: levelmaker IDEAS LEVELS [FIRST LAST [unplayed]]\n");
        return 2;
    }
    const std::filesystem::path folder = argv[2];
    const int first = argc > 3 ? std::atoi(argv[3]) : 1, last = argc > 3 ? std::atoi(argv[4]) : 99999;
    const Ideas ideas(argv[1]);
    const std::vector<Work> all = Prepare(ideas, folder, first, last);
    if (argc == 6) return SaveUnplayed(all, folder), 0;
    const char* const wish = std::getenv("JOBS");
    const std::size_t jobs = wish ? std::size_t(std::max(1, std::atoi(wish))) : 1;
    for (std::size_t job = 0; job < jobs; ++job) {
        if (fork() != 0) continue;
        Judge judge;
        for (std::size_t i = job; i < all.size(); i += jobs) MakeLevel(judge, all[i], folder);
        std::fflush(stdout);
        _exit(0);
    }
    int status = 0;
    for (int child = 0; wait(&child) > 0;) status |= child;
    return status != 0;
}
