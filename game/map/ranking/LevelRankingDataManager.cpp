#include "game/map/ranking/LevelRankingDataManager.h"

#include "game/app/Named.h"
#include "game/app/Only.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/native/NativeBridge.h"
#include "game/map/ranking/RankingWindow.h"
#include "game/platform/CloudData.h"
#include "game/platform/GameInterfaceManager.h"

#include <algorithm>

ENTER(LevelRankingDataManager, RequestRanking);
ENTER(LevelRankingDataManager, ClearRanking);
ENTER(LevelRankingDataManager, OnNoAnswer);
ENTER(LevelRankingDataManager, SetRankingList);
ENTER(LevelRankingDataManager, SetOwnEntry);

LevelRankingDataManager& LevelRankingDataManager::GetInstance() { return Only<LevelRankingDataManager>(); }

void LevelRankingDataManager::RequestRanking() {
    if (!NativeBridge::HasLoginFacebook() && !NativeBridge::HasLoginIOS()) return;
    if (DateTime::Now() - mLastRequest <= RequestPause) return;
    ClearRanking();
    mLastRequest = DateTime::Now();
    mIsWaiting = true;
    GameInterfaceManager::GetInstance().ClearFriendScores();
    if (RankingWindow* const window = RankingWindow::GetInstance()) window->ShowLoading();
    CloudData::GetInstance().ReadRank();
}

void LevelRankingDataManager::ClearRanking() {
    mEntries.clear();
    mOwnId.clear();
    mLastRequest = {};
    mIsWaiting = false;
    ++mVersion;
}

void LevelRankingDataManager::OnNoAnswer() {
    mIsWaiting = false;
    ++mVersion;
    if (RankingWindow* const window = RankingWindow::GetInstance()) window->OnRankingRefreshed();
}

void LevelRankingDataManager::SetRankingList(const std::vector<FriendScore>& friends) {
    mEntries.clear();
    mIsWaiting = false;
    for (const FriendScore& row : friends) mEntries.push_back({0, row.UserId, row.UserName, row.Score});
    SortRanking();
}

void LevelRankingDataManager::SetOwnEntry(const FriendScore& own, int rank) {
    mOwnId = own.UserId;
    const auto known = std::ranges::find(mEntries, mOwnId, &LevelRankingEntry::userId);
    if (known == mEntries.end()) mEntries.push_back({rank, own.UserId, own.UserName, own.Score});
    else known->userName = own.UserName;
    SortRanking();
}

const LevelRankingEntry* LevelRankingDataManager::GetOwnEntry() const {
    const auto own = std::ranges::find(mEntries, mOwnId, &LevelRankingEntry::userId);
    return mOwnId.empty() || own == mEntries.end() ? nullptr : &*own;
}

// Friends with the same level keep their order. A player behind all that the server sends keeps the place that it says.
void LevelRankingDataManager::SortRanking() {
    const LevelRankingEntry* const own = GetOwnEntry();
    for (LevelRankingEntry& entry : mEntries)
        if (&entry == own) entry.score = GetReachedLevel();
    std::ranges::stable_sort(mEntries, std::greater(), &LevelRankingEntry::score);
    for (std::size_t i = 0; i < mEntries.size(); ++i) {
        const bool isBehindAll = i >= MostFriends && i + 1 == mEntries.size() && &mEntries[i] == GetOwnEntry();
        if (!isBehindAll) mEntries[i].rank = int(i);
    }
    ++mVersion;
    if (RankingWindow* const window = RankingWindow::GetInstance()) window->OnRankingRefreshed();
}
