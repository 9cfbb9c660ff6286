// An event in which five wins in a row within a day earn a prize. Each of its days begins a new streak; one that is
// complete waits for its prize past midnight. Each such event is a row in StreakManager.cpp.
#pragma once

#include "game/app/DatedEvent.h"
#include "game/app/player/Prize.h"

class StreakManager final : public DatedEvent {
public:
    static constexpr int Target = 5;
    static constexpr Prize StreakPrize{.Coins = 100, .InfiniteLifeMinutes = 30};

    using DatedEvent::DatedEvent;

    bool CanAutoPop() const override { return DatedEvent::CanAutoPop() || HasPrizeWaiting(); }

    bool AddLevelWin() override;
    void OnLevelFailed() override;
    int GetProgress() const { return mProgress; }
    int GetPrizeCount() const { return mPrizeCount; }

    bool HasPrizeWaiting() const;
    Prize ClaimPrize(); // an empty one when none waits

    void AddPopCount() override;

private:
    void OnOpened(const EventPeriod&) override { BeginStreak(); }
    void OnExpired() override { BeginStreak(); }
    bool IsHeldOpen() const override { return HasPrizeWaiting(); }
    void BeginStreak();

    Stored<int> mProgress{Key("Progress")};
    Stored<int> mPrizeCount{Key("HasGetPrizeCount")};
};
