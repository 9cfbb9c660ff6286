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
#include "game/app/Named.h"
#include "game/events/seasons/Seasons.h"

#include <algorithm>

namespace {

struct Rule {
    std::string_view name;
    std::vector<const char*> questions; // the first one that is answered with yes chooses the look
    bool staysAlert = false;            // it may change while the screen is shown
};

const Rule rules[] = {
    {"AnniversarySwitch", {"AnniversaryManager.IsActive"}, true},
    {"AnniversaryEffectWindow", {"AnniversaryManager.IsActive"}, true},
    {"ChristmasSnowWidget", {"ChristmasManager.IsChristmasActive", "SnowmanManager.IsSnowSeason"}, true},
    {"VictoryBottomWidgetSwitch", {"SnowmanManager.IsGrowing"}},
    {"HallowThanksgivingSwitch", {"ChristmasManager.IsHallowSkinActive", "ThanksgivingManager.IsActive"}},
    {"UsOtherSwitch", {"SummerDayActivityManager.IsUsaPlayer"}, true},
    {"SpringFestivalSwitch", {"SpringFestivalManager.IsActive"}},
    {"EasterDaySwitch", {"EasterDayManager.IsActive"}},
    {"HallowPicSwitch", {"HallowManager.IsActive"}},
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
        const auto yes = std::ranges::find_if(questions, [](const char* question) { return Ask<bool>(question); });
        const bool isNormal = yes == questions.end();
        if (mNormal) mNormal->SetActive(isNormal);
        for (std::size_t i = 0; i < mLooks.size(); ++i)
            mLooks[i]->SetActive(!isNormal && i == std::size_t(yes - questions.begin()));
    }
};

COMPONENT(SeasonSwitch);

} // namespace
