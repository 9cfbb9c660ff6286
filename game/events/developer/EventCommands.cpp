// Script commands that begin an event or a season whose time has passed, or that nobody may enter yet, and that let
// everybody count won levels.
#include "game/app/DatedEvent.h"
#include "game/app/decor/Seasons.h"
#include "game/app/developer/GameCommand.h"
#include "game/app/player/AppOpenCountManager.h"
#include "game/levelflow/end/LevelWin.h"

#include <fmt/ranges.h>

#include <algorithm>
#include <cstdlib>

// Opens an event for everybody, and sets the clock to the first morning of its first period, or of its next one if it
// comes every year. The player counts as one who has been here for a month, and the game starts again. The map opens
// the event when it is entered the next time.
static std::string BeginEvent(World&, const DriverCommand::Words& words) {
    DatedEvent* const event = DatedEvent::Find(words[0]);
    if (!event) {
        std::vector<std::string> names;
        for (const DatedEvent* other : DatedEvent::GetAll()) names.push_back(other->GetName());
        return fmt::format("there is no event {}, but {}", words[0], fmt::join(names, ", "));
    }
    event->GetRow().unlockLevel = 0;
    const auto& periods = event->GetRow().periods;
    DateTime morning = (periods.empty() ? DateTime::Now() : periods.front().begin).Date().AddSeconds(10 * 3600);
    for (int day = 0; day < 366 && !event->FindPeriod(morning); ++day) morning = morning.AddDays(1);
    DateTime::SetNow(morning);
    AppOpenCountManager::GetInstance().ArriveOn(morning.AddDays(-30));
    event->Init();
    return "";
}

// Scenes show the season from their next opening on.
static std::string BeginSeason(World&, const DriverCommand::Words& words) {
    const std::vector<std::string> names = Seasons::GetNames();
    if (words[0] != "none" && std::ranges::find(names, words[0]) == names.end())
        return fmt::format("there is no season {}, but {} and none", words[0], fmt::join(names, ", "));
    Seasons::Begin(words[0]);
    return "";
}

// As many new levels, each with three stars. The player stays where he is on his way.
static std::string CountWins(World&, const DriverCommand::Words& words) {
    for (int wins = std::atoi(words[0].c_str()); wins > 0; --wins) {
        LevelWin win{.stars = 3};
        onStarsWon(win.stars);
        onNewLevelWon(win);
    }
    return "";
}

static const GameCommand event("event", "MANAGER", "begins a dated event; ? lists them", &BeginEvent);
static const GameCommand count("count", "WINS", "wins levels for the events only", &CountWins);
static const DriverCommand season("season", "NAME", "dresses the game; ? lists seasons", &BeginSeason);
