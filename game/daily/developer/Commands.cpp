// Lets a script put the game aside and come back later, or on another day. A negative time is that of who flies west.
#include "engine/base/DateTime.h"
#include "engine/developer/Driver.h"
#include "engine/host/Host.h"

#include <cstdlib>

static std::string StayAway(std::int64_t seconds) {
    Host::GetInstance().onPause();
    DateTime::SetNow(DateTime::Now().AddSeconds(seconds));
    Host::GetInstance().onResume();
    return "";
}

static const DriverCommand away("away", "SECONDS", [](World&, const DriverCommand::Words& words) {
    return StayAway(std::atoll(words[0].c_str()));
});
static const DriverCommand days("days", "N", [](World&, const DriverCommand::Words& words) {
    return StayAway(std::atoll(words[0].c_str()) * DateTime::Day);
});
