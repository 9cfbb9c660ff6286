// Shows one of several looks, by season: the first one whose question is answered with yes, or else the normal one.
//
//     <SeasonSwitch mQuestions="ChristmasManager.IsHallowSkinActive ThanksgivingManager.IsActive">
//       <Image as="mLooks" picture="house"/>                 the normal one, or an empty object
//       <Image as="mLooks" picture="house_halloween"/>
//       <Image as="mLooks" picture="house_thanksgiving"/>
//     </SeasonSwitch>
#include "engine/Part.h"
#include "engine/Routine.h"
#include "game/app/Named.h"

namespace {

class SeasonSwitch : public Component {
    VALUES(std::string, mQuestions);
    PARTS(Object, mLooks);

    void OnShown() override { Follow(); }

    Routine Follow() {
        for (;;) { // an event may begin or end while the screen is shown
            const std::size_t shown = Choose();
            for (std::size_t i = 0; i < mLooks.size(); ++i) mLooks[i]->SetActive(i == shown);
            co_await Seconds(10);
        }
    }

    std::size_t Choose() const {
        for (std::size_t i = 0; i < mQuestions.size(); ++i)
            if (Ask<bool>(mQuestions[i])) return i + 1;
        return 0;
    }
};

const ComponentType<SeasonSwitch> type("SeasonSwitch");

} // namespace
