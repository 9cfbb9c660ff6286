// A tree that grows a step each day on which the player wins five new levels. Grown up, or when the event is over, it
// pays for every step.
#pragma once

#include "game/app/DatedEvent.h"

class PlantTreeManager final : public DatedEvent {
public:
    static constexpr int TreeSteps = 14;
    static constexpr int WinsPerWatering = 5;
    static constexpr int CoinsPerStep = 50;

    static PlantTreeManager& GetInstance();

    void ResetDailyPopCount() override; // also resets wins and water, until the prize is claimed
    bool CanAutoPop() const override { return DatedEvent::CanAutoPop() || CanWater() || CanClaimPrize(); }

    bool AddLevelWin() override;
    int GetLevelProgress() const { return mLevelProgress; }
    bool IsWatered() const { return mHasGrownUp > 0; }
    bool CanWater() const;
    void Water();

    int GetTreeProgress() const { return mTreeProgress; }
    int GetPrizeCoins() const;
    bool IsPrizeTaken() const { return mPrizeCount > 0; }
    bool CanClaimPrize() const;
    int ClaimPrize(); // gives the coins

    void SetLevelProgress(int wins) { mLevelProgress = wins; } // both for developers
    void SetHasGrownUp(int times) { mHasGrownUp = times; }

private:
    PlantTreeManager();
    void OnOpened(const EventPeriod&) override;
    bool IsHeldOpen() const override { return CanClaimPrize(); }

    Stored<int> mTreeProgress{Key("TreeProgress")};
    Stored<int> mLevelProgress{Key("LevelProgress")};
    Stored<int> mHasGrownUp{Key("HasGrowUp")};
    Stored<int> mPrizeCount{Key("HasGetPrizeCount")};
};
