// Wins levels of a series, so that a script sees what lies behind them.
#include "game/app/developer/GameCommand.h"
#include "game/events/series/levels/SeriesLevels.h"

static std::string WinLevels(World&, const DriverCommand::Words& words) {
    SeriesLevels* const series = FindEvent<SeriesLevels>(words[0]);
    if (!series) return words[0] + " is no series of levels";
    series->TryOpen();
    for (int count = std::stoi(words[1]); count > 0; --count) {
        const int level = series->GetCurrentIndex();
        series->SetLevelStars(level, 1 + level % 3);
    }
    return "";
}

static const GameCommand trail("trail", "MANAGER N", "wins levels of an event's series", &WinLevels);
