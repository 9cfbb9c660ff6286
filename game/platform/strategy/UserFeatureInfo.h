// Counts what somebody does in the game, and tells from this how he plays. The counts are stored.
#pragma once

#include "game/platform/strategy/FeatureType.h"

#include <optional>

enum class UserCount {
    daysInARow,
    days, // on which the game was opened
    logins,
    winsToday,
    wins,
    minutes,
    minutesToday,
    interstitials,
    videos,
    purchases,
    coinsGot,
    coinsSpent,
    winStreak,
    failStreak,
};

class UserFeatureInfo {
public:
    int Get(UserCount count) const;
    void Set(UserCount count, int value);

    double GetTotalDays() const; // since the first start, with their parts
    int GetTestAB() const;
    int GetFlow() const; // above 0 while the player wins, below while levels are lost

    std::optional<double> Measure(FeatureType type) const; // none for what isn't measured
};
