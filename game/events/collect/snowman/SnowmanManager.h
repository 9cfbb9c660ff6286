// A snowman grows in ten stages: each new level that is won brings a snowball, and each stage pays a prize.
#pragma once

#include "game/app/DatedEvent.h"
#include "game/app/player/Prize.h"

class SnowmanManager final : public DatedEvent {
public:
    static constexpr int StageCount = 10;

    static SnowmanManager& GetInstance();

    void Init() override;
    bool CanAutoPop() const override { return DatedEvent::CanAutoPop() || CanClaimStagePrize(); }

    bool AddLevelWin() override;
    int GetStage() const { return mStage; } // StageCount when he is finished
    bool IsGrowing() const { return IsValid() && mStage < StageCount; }
    bool IsInVictoryWindow() const override { return IsGrowing(); }
    int GetProgress() const { return mProgress; }
    int GetStageTarget() const;
    static const Prize& GetStagePrize(int stage);
    bool CanClaimStagePrize() const;
    Prize ClaimStagePrize(); // what is more than the stage needed counts for the next one

    bool HasUnshownProgress() const { return IsValid() && mShownProgress < mProgress; }
    void SyncShownProgress() { mShownProgress = mProgress; }
    void SetStageProgress(int count); // for developers

    static bool IsSnowSeason(); // it snows on the map some days before he can be built

private:
    SnowmanManager();
    void OnOpened(const EventPeriod&) override;
    bool IsHeldOpen() const override { return CanClaimStagePrize(); }

    Stored<int> mStage{Key("CurStage")};
    Stored<int> mProgress{Key("ProgressInCurStage")};
    Stored<DateTime> mLastPopResetTime{Key("LastPopResetTime")};
    int mShownProgress = 0;
};
