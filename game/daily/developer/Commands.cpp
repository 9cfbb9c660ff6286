// Lets a script come back another day: `days N`. The map shows what has changed when it is entered the next time.
#include "engine/DateTime.h"
#include "engine/developer/Driver.h"

#include <cstdlib>

static const DriverCommand days("days", "N", [](World&, const DriverCommand::Words& words) {
    DateTime::SetNow(DateTime::Now().AddDays(std::atoi(words[0].c_str())));
    return std::string();
});
