// New pieces come in threes, the first level gentle; in between, each known piece has its turn. Of ten levels one or
// two are hard, and a gentle one follows.
#include "tools/levels/maker/Plan.h"

#include "engine/Choose.h"

#include <algorithm>

static constexpr int firstMade = 21, lastLevel = 3550;
static constexpr int newLevels = 3;

static int GetAge(const Idea& idea, int level) { return level - idea.level; }

static const Idea* FindNew(const Ideas& ideas, int level) {
    const auto found = std::ranges::find_if(ideas.pieces, [&](const Idea& idea) {
        return idea.level >= firstMade && GetAge(idea, level) >= 0 && GetAge(idea, level) < newLevels;
    });
    return found == ideas.pieces.end() ? nullptr : &*found;
}

static bool IsHard(const Ideas& ideas, int level) {
    if (level < 35 || FindNew(ideas, level)) return false;
    Random random(std::uint64_t(level / 10) * 7919);
    const int late = random.Range(6, 10), early = random.Range(1, 5);
    const bool hasTwo = level > 300 && random.Range(0, 2) == 0;
    return level % 10 == late || (hasTwo && level % 10 == early);
}

// 2 is very hard: the last ones of each fifty.
static int GetHardness(int level) { return level > 200 && level / 10 % 5 == 4 ? 2 : 1; }

double GetHardWins(int hardness) { return hardness > 1 ? 0.215 : 0.235; } // within 15% and 30%, beyond doubt

// 80% at level 30, 50% at level 300, and 47% from level 400 on.
static double GetUsualWins(int level) {
    if (level > 300) return std::max(0.47, 0.5 - 0.03 * (level - 300) / 100.0);
    return 0.8 - 0.3 * std::max(0, level - 30) / 270.0;
}

static Mood GetMood(const Ideas& ideas, const LevelPlan& plan) {
    if (IsHard(ideas, plan.number)) return Mood::hard;
    return plan.isFirst || IsHard(ideas, plan.number - 1) ? Mood::gentle : Mood::normal;
}

// The others make up for hard and gentle levels around them, so that the whole is as it should be.
static void SetWins(std::vector<LevelPlan>& plans) {
    constexpr std::ptrdiff_t around = 25;
    const auto getGentle = [](int level) { return std::min(0.93, GetUsualWins(level) + 0.17); };
    for (LevelPlan& plan : plans) {
        const double usual = GetUsualWins(plan.number);
        const std::ptrdiff_t place = &plan - plans.data();
        double missing = 0;
        int normal = 0;
        for (auto i = std::max<std::ptrdiff_t>(0, place - around); i < std::min(std::ssize(plans), place + around);
             ++i) {
            const Mood mood = plans[std::size_t(i)].mood;
            if (mood == Mood::normal) ++normal;
            else missing += usual - (mood == Mood::hard ? GetHardWins(1) : getGentle(plan.number));
        }
        if (plan.mood == Mood::hard) plan.hardness = GetHardness(plan.number);
        plan.wins = plan.mood == Mood::hard     ? GetHardWins(plan.hardness)
                    : plan.mood == Mood::gentle ? getGentle(plan.number)
                                                : std::min(0.92, usual + missing / normal);
    }
}

// Each piece waits for its turn; the ones that came last have theirs more often.
static const Idea* ChooseMain(const Ideas& ideas, int level, std::vector<int>& lastTurns, Random& random) {
    const Idea* best = nullptr;
    double most = 0;
    for (const Idea& idea : ideas.pieces) {
        if (GetAge(idea, level) < newLevels) continue;
        const int wait = level - lastTurns[std::size_t(&idea - ideas.pieces.data())];
        const double freshness = GetAge(idea, level) < 80 ? 1.6 : 1;
        const double urge = wait * freshness / idea.seldom * double(random.Range(0.6f, 1.4f));
        if (wait > 2 && urge > most) most = urge, best = &idea;
    }
    return best;
}

std::vector<LevelPlan> PlanLevels(const Ideas& ideas) {
    Random random(2026);
    std::vector<int> lastTurns(ideas.pieces.size(), 0);
    std::vector<LevelPlan> plans;
    const auto add = [&](int number, int level) {
        LevelPlan plan;
        plan.number = number;
        const bool isMain = number == level;
        if (isMain) plan.main = FindNew(ideas, level);
        plan.isFirst = plan.main && plan.main->level == level;
        if (!plan.main) plan.main = ChooseMain(ideas, level, lastTurns, random);
        lastTurns[std::size_t(plan.main - ideas.pieces.data())] = level;
        if (isMain) plan.mood = GetMood(ideas, plan);
        plans.push_back(plan);
    };
    for (int level = firstMade; level <= lastLevel; ++level) add(level, level);
    SetWins(plans);
    // The two series get harder from first to last, and mix all that players know by then.
    for (const int series : {10000, 11000})
        for (int i = 1; i <= 30; ++i) {
            add(series + i, lastLevel + (series - 10000) / 10 + i * 3);
            plans.back().wins = 0.72 - 0.008 * i;
        }
    return plans;
}

const Idea* ChooseCompany(const Ideas& ideas, const LevelPlan& plan, Random& random) {
    const Idea& main = *plan.main;
    if (main.IsAlone() || (!main.needsGoal && random.Range(0, 10) < (plan.isFirst ? 7 : 3))) return nullptr;
    const auto suits = [&](const Idea& other) {
        return other.level < plan.number && !other.IsAlone() && !other.HasOwnBoard() && &other != &main &&
               (main.IsSmall() || other.IsSmall()) && !(main.needsGoal && other.needsGoal);
    };
    std::vector<const Idea*> known;
    for (const std::string& name : main.with)
        if (const Idea& idea = ideas.GetPiece(name); suits(idea)) known.push_back(&idea);
    if (!known.empty() && (main.needsGoal || random.Range(0, 5) < 2)) return ChooseFrom(known, random);
    if (main.needsGoal) return nullptr;
    known.clear();
    for (const Idea& idea : ideas.pieces)
        if (suits(idea) && !idea.needsGoal && idea.seldom == 1) known.push_back(&idea);
    return known.empty() ? nullptr : ChooseFrom(known, random);
}
