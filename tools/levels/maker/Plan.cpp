// The map is made of chapters. Each begins with a new piece or, once all are known, with two that have never met. These
// stand alone, then together, then with a third one that goes well with both. The chapter ends with a finale for all
// three, and a smaller finale stands halfway. Finales are the hard levels.
#include "tools/levels/maker/Plan.h"

#include "game/app/levels/ProgressManager.h"

#include <fmt/format.h>

#include <algorithm>
#include <set>
#include <span>

namespace {

// A chapter may have 20 levels at most: the opening tables and secondHalf hold nine scenes each,
// and with the two finales that makes 9 + 1 + 9 + 1. A longer chapter would read past their ends.
constexpr int firstPlanned = 21, lastLevel = ProgressManager::LevelCount, chapterLength = 20;
constexpr int lastKnownInEvents = 200; // they open to players who have seen no more

// Who stands in which level of a chapter: s is its star, p the partner, f the visitor, who goes well with both, and o
// an old piece for a change.
constexpr const char* newStar[] = {"s", "s", "sp", "p", "s", "sf", "f", "ps", "s"};
constexpr const char* newPair[] = {"sp", "s", "p", "ps", "f", "sf", "s", "p", "sp"};
constexpr const char* secondHalf[] = {"o", "pf", "s", "ps", "f", "s", "sf", "p", "sp"};
constexpr const char *smallFinale = "sp", *finale = "spf";

struct Chapter {
    int first = 0, end = 0;
    const Idea* star = nullptr;
    const Idea* partner = nullptr;
    const Idea* visitor = nullptr; // a friend of both

    bool HasNewStar() const { return star->level == first; }
    int GetHalf() const { return (end - first) / 2 - 1; } // the place of the small finale
    const char* GetScene(int level) const {
        const int place = level - first, half = GetHalf();
        // The last level has to be sorted out before the second half is. In a chapter of 20
        // levels, GetHalf() is 9 and place 18 takes the ninth entry of secondHalf, so place 19
        // would ask for a tenth.
        if (level == end - 1) return finale;
        if (place == half) return smallFinale;
        if (place > half) return secondHalf[place - half - 1];
        return HasNewStar() ? newStar[place] : newPair[place];
    }
};

// Whether two pieces can share a level, in either order. A piece never suits itself, as its topic
// is its own, and Cast relies on that to get three different ones.
bool Suits(const Idea& one, const Idea& other) {
    return !one.IsAlone() && !other.IsAlone() && !one.IsCubes() && !other.IsCubes() &&
           (one.IsSmall() || other.IsSmall()) && !(one.needsGoal && other.needsGoal) &&
           one.GetTopic() != other.GetTopic() && one.GetSign() != other.GetSign();
}

// One of the two naming the other is enough, so the lists in the ideas needn't be mutual.
bool GoesWell(const Idea& one, const Idea& other) {
    return std::ranges::count(one.with, other.name) + std::ranges::count(other.with, one.name) > 0;
}

// The last turns, the pairs that have met and one stream of random numbers run through the whole
// map and on into the events, so each choice depends on those before it. The plans point into the
// pieces of the ideas, which must outlive them and stay where they are.
class Planner {
public:
    explicit Planner(const Ideas& ideas) : mIdeas(ideas), mLastTurns(ideas.pieces.size(), 0) {}

    std::vector<LevelPlan> PlanMap() {
        std::vector<LevelPlan> plans;
        std::vector<int> starts;
        // The pieces must be listed by rising level from firstPlanned on, since the last start
        // found here is taken for the highest. From there, chapters follow every 20 levels, and
        // the final start is only the end of the last chapter, which may be shorter.
        for (const Idea& idea : mIdeas.pieces)
            if (idea.level >= firstPlanned) starts.push_back(idea.level);
        while (starts.back() + chapterLength <= lastLevel) starts.push_back(starts.back() + chapterLength);
        starts.push_back(lastLevel + 1);
        for (std::size_t i = 0; i + 1 < starts.size(); ++i) {
            const Chapter chapter = Cast(starts[i], starts[i + 1]);
            const std::size_t first = plans.size(), length = std::size_t(chapter.end - chapter.first);
            for (int level = chapter.first; level < chapter.end; ++level) {
                plans.push_back(PlanLevel(chapter, level));
                plans.back().chapter = int(i);
            }
            // The span is taken once the chapter's levels are all there, because push_back may
            // move the plans. Their chapter numbers must be set by then too, as ChoosePicture
            // reads them.
            const std::span all = std::span(plans).subspan(first);
            ChoosePicture(all.subspan(0, length / 2)), ChoosePicture(all.subspan(length / 2));
        }
        return plans;
    }

    LevelPlan PlanEvent(int number, double wins) {
        LevelPlan plan;
        plan.number = plan.place = number, plan.wins = wins;
        plan.main = Choose(lastKnownInEvents, [](const Idea& idea) { return !idea.IsCubes(); });
        plan.company = {Choose(lastKnownInEvents,
                               [&](const Idea& idea) { return Suits(*plan.main, idea) && !idea.HasOwnBoard(); })};
        // Turns are noted only after both are chosen, under the number of the event, so that the
        // next events see them as just used.
        for (const Idea* const idea : {plan.main, plan.company[0]}) TakeTurn(*idea, number);
        return plan;
    }

private:
    // The index is the distance from the first piece, so this takes references to elements of
    // mIdeas.pieces and no copies.
    int& GetTurn(const Idea& idea) { return mLastTurns[std::size_t(&idea - mIdeas.pieces.data())]; }
    void TakeTurn(const Idea& idea, int level) { GetTurn(idea) = level; }
    void Meet(const Idea& one, const Idea& other) { mMet.insert({std::min(&one, &other), std::max(&one, &other)}); }
    // Pieces that were both known by the last level made by hand count as met without an entry in
    // mMet. For others the lower address comes first in the pair, as in Meet, so the order of the
    // arguments doesn't matter.
    bool HaveMet(const Idea& one, const Idea& other) const {
        const bool areOld = one.level <= lastByHand && other.level <= lastByHand;
        return areOld || mMet.contains({std::min(&one, &other), std::max(&one, &other)});
    }

    // Chooses the piece that has waited longest, more or less.
    template <class Test>
    const Idea* Choose(int level, Test isWanted, const Idea* host = nullptr) {
        const Idea* best = nullptr;
        double most = 0;
        for (const Idea& idea : mIdeas.pieces) {
            // Pieces that begin at this very level are left out too, so a new star can't become
            // its own partner or visitor.
            if (idea.level >= level || !isWanted(idea)) continue;
            const double liking = host && GoesWell(*host, idea) ? 2 : 1;
            const double newness = host && HaveMet(*host, idea) ? 0.3 : 1;
            // A piece that has waited 40 levels has an urge of 40, of 80 if it goes well with the
            // host, and of 24 if it has met it as well; then chance takes or adds up to 40%. The
            // wait counts as 1 at least: events ask with level 200 but note turns such as 10001,
            // and an urge below zero would never win. If nothing fits, the result is null.
            const double urge =
                std::max(1, level - GetTurn(idea)) * liking * newness / idea.seldom * double(mRandom.Range(0.6f, 1.4f));
            if (urge > most) most = urge, best = &idea;
        }
        return best;
    }

    // A piece that only helps needs another one to help.
    bool MayBePartner(const Idea& star, const Idea& idea, bool isNew) const {
        if (idea.HasOwnBoard()) return false;
        // Such a star never shares a level with its partner, so Suits, which refuses it, isn't
        // asked. The partner must then be able to carry levels without the star.
        if (star.IsAlone()) return !idea.IsAlone() && !idea.IsCubes() && !idea.needsGoal;
        const bool helps = star.needsGoal || idea.needsGoal;
        return Suits(star, idea) && (isNew || !HaveMet(star, idea)) && (!helps || GoesWell(star, idea));
    }

    Chapter Cast(int first, int end) {
        Chapter chapter{first, end};
        const auto isNew = std::ranges::find(mIdeas.pieces, first, &Idea::level);
        // An old star may have met everybody that suits it. Its turn is noted all the same, so the
        // next round is likely to bring another one. A new star stays the same in each round, so
        // some earlier piece must be fit to be its partner.
        do {
            chapter.star = isNew != mIdeas.pieces.end()
                               ? &*isNew
                               : Choose(first, [](const Idea& idea) { return !idea.IsAlone() && !idea.IsCubes(); });
            TakeTurn(*chapter.star, first);
            const Idea& star = *chapter.star;
            chapter.partner = Choose(
                first, [&](const Idea& idea) { return MayBePartner(star, idea, star.level == first); }, &star);
        } while (!chapter.partner);
        const Idea &star = *chapter.star, &partner = *chapter.partner;
        TakeTurn(partner, first);
        // There is no second try here: the ideas must hold a small piece that suits the partner
        // and, unless the star stands alone, the star.
        chapter.visitor = Choose(
            first,
            [&](const Idea& idea) {
                return idea.IsSmall() && !idea.needsGoal && (star.IsAlone() || Suits(star, idea)) &&
                       Suits(partner, idea);
            },
            &star);
        TakeTurn(*chapter.visitor, first);
        Meet(star, partner), Meet(star, *chapter.visitor), Meet(partner, *chapter.visitor);
        return chapter;
    }

    const Idea* GetActor(char role, const Chapter& chapter) {
        switch (role) {
            case 's': return chapter.star;
            case 'p': return chapter.partner;
            case 'f': return chapter.visitor;
            default: return Choose(chapter.first, [](const Idea& idea) { return !idea.needsGoal && idea.seldom == 1; });
        }
    }

    // Company for a piece that would otherwise be the only one of its level; it may do without.
    const Idea* GetCompany(const Idea& first, const Chapter& chapter, int place) {
        // A piece that needs a goal can't go without company. The partner gives it one, or the
        // visitor if the piece is the partner itself.
        if (first.needsGoal) return &first == chapter.partner ? chapter.visitor : chapter.partner;
        if (place > chapter.GetHalf() && !first.IsSmall()) { // it can't stand in many ways, so it meets others
            const Idea* const guest = Choose(
                chapter.first, [&](const Idea& idea) { return idea.IsSmall() && Suits(first, idea); }, &first);
            TakeTurn(*guest, chapter.first);
            Meet(first, *guest);
            return guest;
        }
        if (place <= 2) return nullptr;
        // This can't pair the visitor with itself, as Cast takes only small pieces for that role.
        if (!first.IsSmall()) return chapter.visitor;
        if (!first.WantsDown()) return nullptr;
        return &first == chapter.visitor ? chapter.partner : chapter.visitor; // something in its way
    }

    std::vector<const Idea*> GetCast(const Chapter& chapter, const std::string& scene, int place) {
        std::vector<const Idea*> cast;
        for (const char role : scene) cast.push_back(GetActor(role, chapter));
        if (scene == "o") TakeTurn(*cast[0], chapter.first);
        // With a star that stands alone, the finales belong to it and scenes for two go to the
        // other pair. Scenes are compared by their text, so an ordinary "sp" is the star's alone
        // as well.
        if (cast.size() > 1 && chapter.star->IsAlone()) {
            if (scene == finale || scene == smallFinale) return {chapter.star};
            return {chapter.partner, chapter.visitor};
        }
        // The first of the cast becomes the main piece of the plan, and one with a board of its
        // own has to be that. The partner never has one, so "ps" turns into star and partner here.
        if (cast.size() > 1 && cast[1]->HasOwnBoard()) std::swap(cast[0], cast[1]);
        if (cast.size() > 1 || cast[0]->IsAlone()) return cast;
        if (const Idea* const company = GetCompany(*cast[0], chapter, place)) cast.push_back(company);
        return cast;
    }

    LevelPlan PlanLevel(const Chapter& chapter, int level) {
        const std::string scene = chapter.GetScene(level);
        const int half = chapter.first + chapter.GetHalf();
        const std::vector<const Idea*> cast = GetCast(chapter, scene, level - chapter.first);
        LevelPlan plan;
        plan.number = level;
        plan.place = level - chapter.first;
        // In a chapter of 20 levels the small finale gets 9 / 19 = 0.47 and the finale 1, so
        // GetTurn of the plan can tell the halves apart at 0.5.
        plan.climb = double(plan.place) / (chapter.end - 1 - chapter.first);
        plan.main = cast[0];
        plan.company.assign(cast.begin() + 1, cast.end());
        if (level == chapter.end - 1 || level == half) plan.mood = Mood::hard;
        else if (level == chapter.first) plan.mood = chapter.HasNewStar() ? Mood::lesson : Mood::gentle;
        else if (level == half + 1 || (plan.place == 1 && chapter.HasNewStar())) plan.mood = Mood::gentle;
        // Pieces that only help would win a finale by themselves.
        std::erase_if(plan.company, [&](const Idea* idea) {
            // IsFinale looks at the mood, so the mood must be set before this.
            return idea->needsGoal && (plan.IsFinale() || !GoesWell(*plan.main, *idea));
        });
        if (plan.mood == Mood::hard) plan.hardness = level == chapter.end - 1 && level > 200 ? 2 : 1;
        if (level == chapter.first && !chapter.HasNewStar()) plan.guide = GetGuide(*chapter.star, *chapter.partner);
        return plan;
    }

    // Each half of a chapter has a surprise: a level for a single small piece becomes a picture.
    static void ChoosePicture(std::span<LevelPlan> plans) {
        std::vector<LevelPlan*> fitting;
        for (LevelPlan& plan : plans)
            if (plan.place > 2 && plan.company.empty() && plan.main->FitsPictures()) fitting.push_back(&plan);
        // The chapter's number picks among the levels that fit, so the picture moves about: with
        // three of them, chapter 7 takes the second and chapter 8 the third. Without any, the half
        // has none.
        if (!fitting.empty()) fitting[std::size_t(plans[0].chapter) % fitting.size()]->isPicture = true;
    }

    static std::string GetGuide(const Idea& star, const Idea& partner) {
        constexpr std::string_view lines[] = {"helper", "boosters", "down", "moments",
                                              "colors"}; // the least obvious first
        // A line is of use only if exactly one of the two says it; if both did, it wouldn't tell
        // them apart. The first such line wins, and "together" is for pairs without one.
        const auto line = std::ranges::find_if(
            lines, [&](std::string_view says) { return (star.says == says) != (partner.says == says); });
        const auto getKind = [](const Idea& idea) { // twins shine both
            const std::string sign = idea.GetSign();
            // A sign "x_left" becomes "x". Without either ending both searches give npos, and
            // substr keeps the whole sign.
            return sign.substr(0, std::min(sign.find("_left"), sign.find("_right")));
        };
        return fmt::format("{} {} {}", line == std::end(lines) ? "together" : *line, getKind(star), getKind(partner));
    }

    const Ideas& mIdeas;
    // The seed is fixed, so the same ideas give the same plans. Choose draws a number for each
    // piece that passes its test, so a changed test shifts all later choices.
    Random mRandom{2026};
    std::vector<int> mLastTurns;
    std::set<std::pair<const Idea*, const Idea*>> mMet;
};

double GetWins(const LevelPlan& plan) {
    switch (plan.mood) {
        case Mood::lesson: return 0.9;
        // At level 30 this would be 0.8 + 0.17 = 0.97, so it is held at 0.9, like a lesson; at
        // level 300 it is 0.67.
        case Mood::gentle: return std::min(0.9, GetUsualWins(plan.number) + 0.17);
        case Mood::hard: return GetHardWins(plan.hardness);
        default:
            return GetUsualWins(plan.number) + (plan.place < 3 && !plan.IsForEvents() ? 0.1 : 0); // friendly beginnings
    }
}

// The usual levels make up for hard and gentle ones around them, so that the share of wins is right on the whole.
void SetWins(std::vector<LevelPlan>& plans) {
    constexpr std::ptrdiff_t around = 25;
    for (LevelPlan& plan : plans) {
        const std::ptrdiff_t place = &plan - plans.data();
        double missing = 0;
        int normal = 0;
        for (auto i = std::max<std::ptrdiff_t>(0, place - around); i < std::min(std::ssize(plans), place + around);
             ++i) {
            const LevelPlan& other = plans[std::size_t(i)];
            normal += other.mood == Mood::normal;
            // GetWins is asked instead of reading other.wins, as levels before this one have been
            // adjusted already and would pass their share on.
            missing += GetUsualWins(other.number) - GetWins(other);
        }
        plan.wins = GetWins(plan);
        // If the levels around lack 0.6 wins in all and 30 of them are normal, each gives 0.02
        // more. The count can't be zero, because the window includes this normal level itself.
        if (plan.mood == Mood::normal) plan.wins = std::min(0.9, plan.wins + missing / normal);
    }
}

} // namespace

// 80% at level 30, 50% at level 300, and 47% from level 400 on.
double GetUsualWins(int level) {
    // Both formulas give 0.5 at level 300, so there is no jump; level 350 gets 0.485.
    if (level > 300) return std::max(0.47, 0.5 - 0.03 * (level - 300) / 100.0);
    return 0.8 - 0.3 * std::max(0, level - 30) / 270.0;
}

double GetHardWins(int hardness) { return hardness > 1 ? 0.215 : 0.235; } // within 15% and 30%, beyond doubt

std::vector<LevelPlan> PlanLevels(const Ideas& ideas) {
    Planner planner(ideas);
    std::vector<LevelPlan> plans = planner.PlanMap();
    // This must come before the events are added: they have their own shares of wins, which it
    // would overwrite, and they would count as neighbours of the last levels.
    SetWins(plans);
    // Dividing by 29 lets the thirtieth event reach the end of the range: from 0.45 down to 0.25
    // here, and from 0.71 to 0.47 below.
    for (int i = 0; i < 30; ++i) plans.push_back(planner.PlanEvent(10001 + i, 0.45 - 0.2 * i / 29)); // hard levels
    for (int i = 0; i < 30; ++i) plans.push_back(planner.PlanEvent(11001 + i, 0.71 - 0.24 * i / 29));
    return plans;
}
