// Keeps how far the player's friends have come. The server is asked at most every two minutes, and only for players who
// are logged in.
#pragma once

#include "engine/base/DateTime.h"
#include "game/platform/RankList.h"

#include <string>
#include <vector>

struct LevelRankingEntry {
    int rank = 0; // from 0
    std::string userId, userName;
    int score = 0; // the current level index
};

class LevelRankingDataManager {
public:
    static LevelRankingDataManager& GetInstance();

    void RequestRanking();
    void ClearRanking(); // the next request may go out at once
    void OnNoAnswer();
    bool IsWaiting() const { return mIsWaiting; } // for its answer

    // An answer comes in two parts: the friends, then the player with his place among all.
    void SetRankingList(const std::vector<RankField>& friends);
    void SetOwnEntry(const RankField& own, int rank);
    // Sorts anew, with what the player has reached now: the last level that he has passed, or in the lobby the next one.
    void SetInLobby(bool isInLobby);

    const std::vector<LevelRankingEntry>& GetEntries() const { return mEntries; }
    const LevelRankingEntry* GetOwnEntry() const; // or none
    int GetVersion() const { return mVersion; }   // changes with the list

private:
    static constexpr int RequestPause = 120;
    static constexpr std::size_t MostFriends = 50; // as many as the server sends

    void SortRanking();

    std::vector<LevelRankingEntry> mEntries;
    std::string mOwnId;
    DateTime mLastRequest;
    int mVersion = 0;
    bool mIsWaiting = false, mIsInLobby = false;
};
