// Tells how long an event goes on, on its window or on a button:
//
//     <Countdown of="SnowmanManager" size="200 40" fontSize="30"/>       13d 4h, or 316:00:59 with inHours="true"
//
// and on which days there is one; with counts="true" also how long it goes on while it runs:
//
//     <EventDays of="SnowmanManager" size="200 40" fontSize="30"/>       12.21~1.3
//
// When its time is over and a prize still waits, both say 00:00, or what stands in end="{Finished}".
#include "game/app/CommonHelper.h"
#include "game/app/Named.h"
#include "game/app/widgets/Label.h"

#include "engine/base/DateTime.h"
#include "engine/scene/Part.h"
#include "engine/scene/Routine.h"

#include <algorithm>

namespace {

class Countdown : public Label {
protected:
    VALUE(std::string, of, "");
    VALUE(std::string, end, "");
    VALUE(bool, inHours, false);

    bool IsOpen() const { return Ask<bool>(*of + ".IsValid"); }

    virtual std::string GetTime() const {
        const int seconds = std::max(Ask<int>(*of + ".GetRemainingSeconds"), 0);
        if (seconds == 0 && IsOpen() && !end->empty()) return *end;
        const bool isClock = *inHours || seconds <= DateTime::Day;
        return isClock ? CommonHelper::FormatTime(seconds) : CommonHelper::FormatSpan("EventLasts", seconds);
    }

private:
    void OnShown() override {
        Label::OnShown();
        Run();
    }

    Routine Run() {
        while (true) {
            Show(GetTime());
            co_await Seconds(1);
        }
    }
};

class EventDays : public Countdown {
    VALUE(bool, counts, false);

    std::string GetTime() const override {
        return *counts && IsOpen() ? Countdown::GetTime() : Ask<std::string>(*of + ".GetDates");
    }
};

COMPONENT(Countdown);
COMPONENT(EventDays);

} // namespace
