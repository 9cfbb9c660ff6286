#include "game/events/Countdown.h"

#include "game/app/CommonHelper.h"

#include <fmt/format.h>

#include <algorithm>

COMPONENT(Countdown);

void Countdown::OnShown() {
    Label::OnShown();
    if (mGetSeconds || DatedEvent::Find(*of)) Run(); // a piece of a window may be shown without its event
}

Routine Countdown::Run() {
    while (true) {
        Show(GetTime());
        co_await Seconds(1);
    }
}

std::string Countdown::GetTime() const {
    const int seconds = std::max(mGetSeconds ? mGetSeconds() : GetEvent().GetRemainingSeconds(), 0);
    if (seconds == 0 && !end->empty()) return *end;
    if (*inHours || seconds <= DateTime::Day) return CommonHelper::FormatTime(seconds);
    return fmt::format("{}d {}h", seconds / DateTime::Day, seconds / 3600 % 24);
}

class EventDays : public Countdown {
    VALUE(bool, counts, false);

    std::string GetTime() const override {
        return *counts && GetEvent().IsValid() ? Countdown::GetTime() : GetEvent().GetDates();
    }
};
COMPONENT(EventDays);
