// An event with prizes along the road, counted from the level at which the player was when it opened: one after so many
// levels, the next after so many more. Each such event is a row in LevelPath.cpp.
#pragma once

#include "game/app/DatedEvent.h"
#include "game/app/player/Prize.h"

class LevelPath final : public DatedEvent {
public:
    struct Path {
        std::vector<int> steps; // levels from the start to each prize
        std::vector<Prize> prizes;
        std::vector<int> laterSteps = {}; // for players who have come further than level index 1399
        bool endsBeforeTarget = false;    // the target is the number of the level that is then to be played
        int places = 0; // where the flag can stand on the way to each prize but the first; 0 for one place a level
        std::string milestone = ""; // told with the number of each prize that is claimed
    };
    LevelPath(EventRow row, Path path) : DatedEvent(std::move(row)), mPath(std::move(path)) {}

    void Init() override;
    bool CanAutoPop() const override { return DatedEvent::CanAutoPop() || CanClaimPrize(); }

    int GetTarget(int step) const; // the level that it leads to
    float GetProgress() const;     // in steps: 1.5 is half-way between the first two prizes
    const Prize& GetPrize(int step) const { return mPath.prizes[std::size_t(step)]; }
    int GetPrizeCount() const { return std::clamp(mPrizeCount.Get(), 0, GetStepCount()); }

    bool CanClaimStep(int step) const; // it has been reached, and isn't claimed yet
    bool CanClaimPrize() const { return CanClaimStep(GetPrizeCount()); }
    Prize ClaimPrize(); // the next one; an empty one when none is due

private:
    void OnOpened(const EventPeriod&) override;
    int GetStepCount() const { return int(mPath.steps.size()); }
    int GetStartLevel() const;
    int GetStep(int step) const;
    int GetDueLevel(int step) const { return GetTarget(step) - (mPath.endsBeforeTarget ? 1 : 0); }

    Path mPath;
    Stored<int> mPrizeCount{Key("GetPrizeCount")};
    Stored<int> mStartLevel{Key("StartLv"), -1};
    int mLevelAtStart = 0; // of the game: the way begins there when the stored one is lost
};
