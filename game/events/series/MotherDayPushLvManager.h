// Nine prizes along the way from the level where the event found the player, one after three levels and then one after
// every six.
#pragma once

#include "game/app/Prize.h"
#include "game/events/DatedEvent.h"

class MotherDayPushLvManager final : public DatedEvent {
public:
    static constexpr int StepCount = 9;
    static constexpr int GetStepOffset(int step) { return 3 + 6 * step; }
    static const Prize* GetPrize(int step); // none outside 0 to 8

    static MotherDayPushLvManager& GetInstance();

    int GetPrizeCount() const { return mPrizeCount; }
    int GetStartLevel() const;

    bool CanClaimPrize() const;
    Prize ClaimPrize(); // the next step's; an empty one when none is due

private:
    MotherDayPushLvManager();
    void OnOpened(const EventPeriod&) override;

    Stored<int> mPrizeCount{Key("GetPrizeCount")};
    Stored<int> mStartLevel{Key("StartLv"), -1};
};
