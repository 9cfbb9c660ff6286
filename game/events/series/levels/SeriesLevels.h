// An event with thirty levels of its own, played in their order, with prizes on the way. Each series is a row in
// SeriesLevels.cpp.
#pragma once

#include "game/app/DatedEvent.h"
#include "game/app/levels/LevelInfo.h"
#include "game/app/player/Prize.h"

class SeriesLevels final : public DatedEvent {
public:
    static constexpr int LevelCount = 30;

    struct Series {
        int firstFile; // qv_level_10001
        LevelKind kind;
        LevelDifficulty difficulty;
        std::string milestones;                    // how what players do in it is reported
        std::vector<std::pair<int, Prize>> prizes; // after which level index, in their order
        bool endsWithPrize = false;                // a series with a single prize is over once it is claimed
    };
    SeriesLevels(EventRow row, Series series);

    static bool HasFile(int number); // any of the series

    void Init() override;

    LevelInfo* GetLevel(int index); // none outside the series
    int GetCurrentIndex() const;    // the next one to play; LevelCount when all are won
    void SetLevelStars(int index, int stars) override;
    std::string GetWindow() const; // the one that shows its levels

    bool CanClaimPrize() const;
    Prize ClaimPrize();                       // an empty one when none is due
    const Prize* GetPrizeAt(int level) const; // none on most levels
    bool IsPrizeTaken(int level) const;       // also when the series is over

private:
    void OnOpened(const EventPeriod&) override;
    void ShowStars();
    int GetPrizeIndex(int level) const;

    Series mSeries;
    std::vector<LevelInfo> mLevels;
    Stored<std::vector<int>> mStars{Key("StarNum")};
    Stored<int> mPrizeCount{Key("GetPrizeCount")};
};
