// An event around Halloween, every year. Won levels bring pumpkins, and four chests wait along the way to the last one.
#pragma once

#include "game/app/DatedEvent.h"
#include "game/app/player/Prize.h"

class HallowCollectManager final : public DatedEvent {
public:
    static constexpr int StageCount = 4;

    static HallowCollectManager& GetInstance();

    void Init() override;
    bool CanAutoPop() const override { // once in a run of the game, and for each prize
        return (IsUnlocked() && IsValid() && !mHasPopped) || CanClaimStagePrize();
    }
    int GetPopCount() const { return mPopCount; }
    void MarkPopped();

    bool AddLevelWin() override {
        mProgress += 1;
        return false;
    }
    int GetProgress() const { return mProgress; }
    bool HasUnshownProgress() const { return IsValid() && mShownProgress < mProgress; }
    void SyncShownProgress() { mShownProgress = mProgress; }

    int GetStageTarget(int stage) const; // pumpkins from the beginning
    static const Prize& GetStagePrize(int stage);
    int GetClaimedCount() const { return mClaimed; }
    bool CanClaimStagePrize() const;
    Prize ClaimStagePrize();

private:
    HallowCollectManager();
    std::optional<EventPeriod> FindPeriod(DateTime now) const override { return FindYearly(now, "10-30", "11-02"); }
    bool MayOpen() const override;
    void OnOpened(const EventPeriod&) override;
    void OnExpired() override { Restart(); }
    bool IsHeldOpen() const override { return CanClaimStagePrize(); }
    void Restart();

    Stored<std::vector<std::string>> mClaimedYears{Key("PrizeStatus")};
    Stored<bool> mIsShort{Key("Type")}; // fewer pumpkins for players who have come further
    Stored<int> mProgress{Key("Progress")};
    Stored<int> mClaimed{Key("HasGetPrizeCount")};
    int mShownProgress = 0;
    bool mHasPopped = false;
};
