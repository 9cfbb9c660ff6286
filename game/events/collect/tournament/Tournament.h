// A contest with other players. What is collected in won levels counts towards a place in the server's list, and the
// place earns a prize when the time is over; on the way there may be prizes for a count alone. Each tournament is a row
// in Tournaments.cpp.
#pragma once

#include "game/app/DatedEvent.h"
#include "game/app/player/Prize.h"
#include "game/events/collect/tournament/TournamentRanking.h"

#include <array>

class Tournament : public DatedEvent {
public:
    struct Rules {
        std::string ranking; // the name of its list
        RankBoardKind board;
        std::vector<std::pair<int, Prize>> places;       // up to which place: {3, 250 coins}
        std::vector<std::pair<int, Prize>> targets = {}; // for so many, whatever the place
    };
    Tournament(EventRow row, Rules rules);

    void Init() override;
    void Refresh() override; // it stays until its window has shown how it ended

    int GetProgress() const { return mProgress; }
    void AddRuleContinue(); // the rules were read
    bool IsTimeUp() const { return DateTime::Now() >= GetEndTime(); }
    bool HasEndToShow() const { return IsValid() && IsTimeUp(); } // to whoever comes home
    void Add(int count);                                          // by a won level; the server is told
    TournamentRanking& GetRanking() { return mRanking; }

    // Flights on the home screen
    int GetUnshownProgress() const { return IsValid() ? mProgress - mShownProgress : 0; }
    void SyncShownProgress() { mShownProgress = mProgress; }

    // Prizes for a count
    const std::vector<std::pair<int, Prize>>& GetTargets() const { return mRules.targets; }
    int GetPersonalPrizeCount() const { return mPersonalPrizeCount; }
    bool CanClaimPersonalPrize() const;

    // Prizes for a place, from 0
    Prize GetRankingPrize(int rank) const;
    bool CanClaimRankingPrize() const;

    bool CanClaimPrize() const { return CanClaimPersonalPrize() || CanClaimRankingPrize(); }
    Prize ClaimPrizes(); // all that are due; with the one for the place the tournament ends, and the next may begin

protected:
    void OnOpened(const EventPeriod&) override;
    void OnExpired() override;
    bool IsHeldOpen() const override { return CanClaimPrize() || MayHaveWon(); }

private:
    Prize ClaimPersonalPrizes();
    Prize ClaimRankingPrize();
    bool MayHaveWon() const;
    void EndRanking();
    bool IsForBells() const { return mRules.board == RankBoardKind::collect_activity; }
    void SendMilestone(const std::string& what) const;

    Rules mRules;
    Stored<int> mProgress{Key("Progress")};
    Stored<int> mPersonalPrizeCount{Key("GetPersonalPrizeCount")};
    Stored<int> mRuleContinueCount{Key("RuleContinue")};
    int mShownProgress = 0;
    TournamentRanking mRanking;
};

// Bells lie on some cubes of the newest level. They count when it is won.
class BellTournament final : public Tournament {
public:
    using Tournament::Tournament;
    static std::array<BellTournament*, 2> GetBoth(); // never open at once

    // Of the level that runs
    void ResetLevelCollect() { mLevelCount = 0; }
    void AddLevelCollect(int count, int x, int y); // bells from this cell of the board
    int GetLevelCollect() const { return mLevelCount; }
    bool AddLevelWin() override;

private:
    Stored<int> mLevelCount{Key("LevelCount")}; // stored for players who close the game when they have won
};

// Counts all stars beyond a level's best so far. It goes on for ever, in blocks of two or three days.
class StarTournament final : public Tournament {
public:
    using Tournament::Tournament;

private:
    bool MayOpen() const override;
    std::optional<EventPeriod> FindPeriod(DateTime now) const override;
};
