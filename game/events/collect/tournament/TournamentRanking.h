// The list of a tournament. It comes from the game server, at most once for each visit of the map, and is kept in files
// so that it is there at once after a start.
//
// Rivals ahead of the player climb to their real scores answer by answer, so that nobody suddenly stands far above him.
#pragma once

#include "game/app/Stored.h"
#include "game/platform/RankBoardKind.h"
#include "game/platform/RankList.h"

#include <filesystem>
#include <functional>
#include <limits>
#include <string>
#include <vector>

struct RankingEntry {
    int rank = 0; // from 0
    std::string userId = {}, userName = {};
    int score = 0, shownScore = 0;                // the real one, and the one in the list
    std::string avatarName = {}, randomName = {}; // for rivals who have no social account
};

class TournamentRanking {
public:
    static constexpr int NoRank = std::numeric_limits<int>::max();

    // `getOwnScore` tells how far the player is.
    TournamentRanking(const std::string& name, RankBoardKind board, std::function<int()> getOwnScore);

    void Load();
    static void AllowRequests(); // the map was entered
    bool RequestRanking();       // asks the server once in each visit of the map; false when it didn't ask
    void MergeServerRanking(std::vector<RankField> rows);
    void ClearRanking(); // the next tournament begins

    const std::vector<RankingEntry>& GetEntries() const { return mEntries; }
    const RankingEntry* GetOwnEntry() const;      // none before the first answer
    int GetOwnRank() const;                       // or NoRank
    int GetVersion() const { return mVersion; }   // changes with the list
    bool IsWaiting() const { return mIsWaiting; } // for an answer

private:
    RankingEntry* FindEntry(const std::string& id);
    void PlaceOwnEntry(RankingEntry own);
    RankingEntry MakeOwnEntry() const;
    void PaceShownScores();
    void Sort();
    void LoadList();
    void LoadOwnEntry();
    void Save() const;

    std::string mName;
    RankBoardKind mBoard;
    std::function<int()> mGetOwnScore;
    std::vector<RankingEntry> mEntries; // the highest shown score first
    std::string mOwnId;
    Stored<DateTime> mReceiveTime;
    int mVersion = 0, mRequest = 0;
    bool mIsWaiting = false;

    static inline int sVisit = 0;
};
