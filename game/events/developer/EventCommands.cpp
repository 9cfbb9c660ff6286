// Lets a script play an event whose time has passed, or that nobody may enter yet.
#include "engine/developer/Driver.h"
#include "game/events/DatedEvent.h"

#include <fmt/ranges.h>

// Opens it for everybody, and sets the clock to the first morning of its first period. The map opens it when it is
// entered the next time.
static std::string BeginEvent(World&, const DriverCommand::Words& words) {
    DatedEvent* const event = EventEntries::Find(words[0]);
    if (!event) return fmt::format("there is no event {}, but {}", words[0], fmt::join(EventEntries::GetNames(), ", "));
    event->GetRow().unlockLevel = 0;
    if (const auto& periods = event->GetRow().periods; !periods.empty())
        DateTime::SetNow(periods.front().begin.AddSeconds(10 * 3600));
    return "";
}

static const DriverCommand command("event", "MANAGER", &BeginEvent);
