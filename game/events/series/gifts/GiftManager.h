// Gives a gift for each day of an event: one prize of ten is free, and a video brings two more. Each event is a row in
// GiftManager.cpp.
#pragma once

#include "game/app/DatedEvent.h"
#include "game/app/player/Prize.h"

class GiftManager final : public DatedEvent {
public:
    using DatedEvent::DatedEvent;

    bool CanAutoPop() const override;
    std::vector<Prize> ClaimPrizes(); // the first time one, the second time two, and then the day is done

private:
    void OnOpened(const EventPeriod&) override;
    Prize DrawPrize();

    Stored<DateTime> mStartTime{Key("StartTime")};
    Stored<int> mClaims{Key("GetPrizeCount")};
    Stored<std::vector<int>> mDrawn{Key("HasGetPrizeIndex")};
};
