// Script commands that put the game aside and bring it back later. With a negative number the clock goes back, as on a
// flight west.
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

static std::string StayAwaySeconds(World&, const DriverCommand::Words& words) {
    return StayAway(std::atoll(words[0].c_str()));
}
static std::string StayAwayDays(World&, const DriverCommand::Words& words) {
    return StayAway(std::atoll(words[0].c_str()) * DateTime::Day);
}

static const DriverCommand absences[] = {
    {"away", "SECONDS", "puts the game aside so long", &StayAwaySeconds},
    {"days", "N", "comes back N days later", &StayAwayDays},
};
