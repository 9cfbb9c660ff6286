// On which days there is an event. With a manager it counts down while that event runs:
//
//     <HubDates of="ThanksgivingSeriesManager" dates="11.16~11.29"/>
#include "engine/Part.h"
#include "engine/Routine.h"
#include "game/app/CommonHelper.h"
#include "game/app/Label.h"
#include "game/app/Named.h"

namespace {

class HubDates : public Label {
    VALUE(std::string, of, "");
    VALUE(std::string, dates, "");

    void OnShown() override {
        Text::OnShown();
        Follow();
    }

    Routine Follow() {
        while (true) {
            const int seconds = Ask<int>(*of + ".GetRemainingSeconds");
            if (!Ask<bool>(*of + ".IsValid")) Show(*dates);
            else Show(seconds > 0 ? CommonHelper::FormatTime(seconds) : "{Finished}");
            co_await Seconds(1);
        }
    }
};

const ComponentType<HubDates> type("HubDates");

} // namespace
