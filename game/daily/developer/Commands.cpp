// Lets a script put the game aside and come back another day: `days N`.
#include "engine/DateTime.h"
#include "engine/Host.h"
#include "engine/developer/Driver.h"

#include <cstdlib>

static const DriverCommand days("days", "N", [](World&, const DriverCommand::Words& words) {
    Host::GetInstance().onPause();
    DateTime::SetNow(DateTime::Now().AddDays(std::atoi(words[0].c_str())));
    Host::GetInstance().onResume();
    return std::string();
});
