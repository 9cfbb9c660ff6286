// Shows one of several looks. It names the rule that chooses, one of those below:
//
//     <SeasonSwitch mRule="HallowThanksgivingSwitch">
//       <Image as="mNormal" picture="house"/>                may be missing
//       <Image as="mLooks" picture="house_halloween"/>
//       <Image as="mLooks" picture="house_thanksgiving"/>
//     </SeasonSwitch>
#include "engine/base/Log.h"
#include "engine/scene/Part.h"
#include "engine/scene/Routine.h"
#include "game/app/decor/Seasons.h"
#include "game/app/player/SummerDayActivityManager.h"
#include "game/events/collect/snowman/SnowmanManager.h"

#include <algorithm>

namespace {

struct Rule {
    std::string_view name;
    std::vector<bool (*)()> questions; // the first one that is answered with yes chooses the look
    bool staysAlert = false;           // it may change while the screen is shown
};

template <Season season>
bool IsOn() {
    return Seasons::IsOn(season);
}

const Rule rules[] = {
    {"AnniversarySwitch", {IsOn<Season::anniversary>}, true},
    {"AnniversaryEffectWindow", {IsOn<Season::anniversary>}, true},
    {"ChristmasSnowWidget", {IsOn<Season::christmas>, SnowmanManager::IsSnowSeason}, true},
    {"VictoryBottomWidgetSwitch", {[] { return SnowmanManager::GetInstance().IsGrowing(); }}},
    {"HallowThanksgivingSwitch", {IsOn<Season::witches>, IsOn<Season::thanksgiving>}},
    {"UsOtherSwitch", {SummerDayActivityManager::IsUsaPlayer}, true},
    {"SpringFestivalSwitch", {IsOn<Season::spring>}},
    {"EasterDaySwitch", {IsOn<Season::easter>}},
    {"HallowPicSwitch", {IsOn<Season::halloween>}},
};

class SeasonSwitch : public Component {
    VALUE(std::string, mRule);
    OPTIONAL_PART(Object, mNormal);
    PARTS(Object, mLooks);

    void OnStarted() override { Seasons::onChanged.Add({this, &SeasonSwitch::Refresh}); }
    void OnShown() override { Follow(); }

    Routine Follow() {
        do {
            Refresh();
            co_await Seconds(10);
        } while (FindRule().staysAlert);
    }

    const Rule& FindRule() const {
        const auto found = std::ranges::find(rules, *mRule, &Rule::name);
        if (found != std::end(rules)) return *found;
        LogError("there is no season's rule {}", *mRule);
        static const Rule none;
        return none;
    }

    void Refresh() {
        const auto& questions = FindRule().questions;
        const auto yes = std::ranges::find_if(questions, [](bool (*question)()) { return question(); });
        const bool isNormal = yes == questions.end();
        if (mNormal) mNormal->SetActive(isNormal);
        for (std::size_t i = 0; i < mLooks.size(); ++i)
            mLooks[i]->SetActive(!isNormal && i == std::size_t(yes - questions.begin()));
    }
};

COMPONENT(SeasonSwitch);

} // namespace
