#include "game/map/ranking/LevelRankingDataManager.h"

#include "game/app/Only.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/native/NativeBridge.h"
#include "game/map/ranking/RankingWindow.h"
#include "game/platform/CloudData.h"
#include "game/platform/GameInterfaceManager.h"
#include "game/platform/RandomNameManager.h"

#include <algorithm>

LevelRankingDataManager& LevelRankingDataManager::GetInstance() { return Only<LevelRankingDataManager>(); }

static const Handler loggingIn(onLogInAnswered, [] {
    LevelRankingDataManager::GetInstance().ClearRanking();
    if (RankingWindow* const window = RankingWindow::GetInstance()) window->AskAgain();
});

static const Handler rankingFriends(onFriendsRanked, [](const std::optional<RankList>& friends) {
    LevelRankingDataManager& ranking = LevelRankingDataManager::GetInstance();
    if (!friends) return ranking.OnNoAnswer();
    ranking.SetRankingList(friends->list);
    if (friends->list.empty()) return;
    GameInterfaceManager& social = GameInterfaceManager::GetInstance();
    const std::string id = social.GetFacebookId();
    const std::string name = RandomNameManager::GetInstance().GetShownName(social.GetFacebookName(), id);
    ranking.SetOwnEntry({id, name, GetReachedLevel()}, friends->rank);
});

void LevelRankingDataManager::RequestRanking() {
    if (!NativeBridge::HasLoginFacebook() && !NativeBridge::HasLoginIOS()) return;
    if (DateTime::Now() - mLastRequest <= RequestPause) return;
    ClearRanking();
    mLastRequest = DateTime::Now();
    mIsWaiting = true;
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

void LevelRankingDataManager::SetRankingList(const std::vector<RankField>& friends) {
    mEntries.clear();
    mIsWaiting = false;
    for (const RankField& row : friends) mEntries.push_back({0, row.fbid, row.fbname, row.score});
    SortRanking();
}

void LevelRankingDataManager::SetOwnEntry(const RankField& own, int rank) {
    mOwnId = own.fbid;
    if (!GetOwnEntry()) mEntries.push_back({rank, own.fbid, own.fbname, own.score});
    SortRanking();
}

const LevelRankingEntry* LevelRankingDataManager::GetOwnEntry() const {
    const auto own = std::ranges::find(mEntries, mOwnId, &LevelRankingEntry::userId);
    return mOwnId.empty() || own == mEntries.end() ? nullptr : &*own;
}

void LevelRankingDataManager::SetInLobby(bool isInLobby) {
    mIsInLobby = isInLobby;
    SortRanking();
}

// Friends with the same level keep their order. A player behind all that the server sends keeps the place that it says.
void LevelRankingDataManager::SortRanking() {
    const LevelRankingEntry* const own = GetOwnEntry();
    for (LevelRankingEntry& entry : mEntries)
        if (&entry == own) entry.score = GetReachedLevel() + int(mIsInLobby);
    std::ranges::stable_sort(mEntries, std::greater(), &LevelRankingEntry::score);
    for (std::size_t i = 0; i < mEntries.size(); ++i) {
        const bool isBehindAll = i >= MostFriends && i + 1 == mEntries.size() && &mEntries[i] == GetOwnEntry();
        if (!isBehindAll) mEntries[i].rank = int(i);
    }
    ++mVersion;
    if (RankingWindow* const window = RankingWindow::GetInstance()) window->OnRankingRefreshed();
}
