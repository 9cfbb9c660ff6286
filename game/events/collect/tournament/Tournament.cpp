// Counting, claiming, and beginning anew.
#include "game/events/collect/tournament/Tournament.h"

#include "game/app/ProgressManager.h"
#include "game/app/native/NativeBridge.h"
#include "game/board/BoardSpace.h"
#include "game/board/GamePlay.h"
#include "game/levelflow/AchievementTipInfo.h"
#include "game/platform/CloudData.h"
#include "game/platform/GameInterfaceManager.h"

#include <fmt/format.h>

Tournament::Tournament(EventRow row, Rules rules)
    : DatedEvent(std::move(row)),
      mRules(std::move(rules)),
      mRanking(mRules.ranking, mRules.board, [this] { return GetProgress(); }),
      mEntries(GetRow().name, [this]() -> DatedEvent& { return *this; }) {
    const std::string& name = GetRow().name;
    mNamed.emplace_back(name + ".GetProgress", std::function([this] { return GetProgress(); }));
    mNamed.emplace_back(name + ".HasEndToShow", std::function([this] { return HasEndToShow(); }));
    mNamed.emplace_back(name + ".CanClaimPersonalPrize", std::function([this] { return CanClaimPersonalPrize(); }));
    mNamed.emplace_back(name + ".CanClaimPrize", std::function([this] { return CanClaimPrize(); }));
    mNamed.emplace_back(name + ".HasUnshownProgress",
                        std::function([this](int* count) { return HasUnshownProgress(count); }));
    mNamed.emplace_back(name + ".SyncShownProgress", std::function([this] { SyncShownProgress(); }));
}

void Tournament::Init() {
    SyncShownProgress();
    mRanking.Load();
    if (mProgress <= 0) CheckExpiry(); // who took part sees his place before the next one begins
    TryOpen();
}

void Tournament::Refresh() {
    TryOpen();
    ResetDailyPopCount();
}

void Tournament::OnOpened(const EventPeriod&) {
    mRuleContinueCount = 0;
    mProgress = 0;
    mPersonalPrizeCount = 0;
    SyncShownProgress();
    if (IsForBells()) SendMilestone("opened"); // the other one opens every few days
}

void Tournament::SendMilestone(const std::string& what) const {
    NativeBridge::SetAdjustEvent(fmt::format("{}_tournament_{}", IsForBells() ? "bell" : "star", what));
}

void Tournament::OnExpired() {
    mProgress = 0;
    mPersonalPrizeCount = 0;
    SyncShownProgress();
    EndRanking();
}

void Tournament::AddRuleContinue() {
    mRuleContinueCount += 1;
    if (mRuleContinueCount == 1 && IsForBells()) SendMilestone("rules_read");
}

void Tournament::EndRanking() {
    CloudData::GetInstance().ResetActivityRank(mRules.board);
    mRanking.ClearRanking();
}

void Tournament::Add(int count, int level) {
    if (!IsValid()) return;
    mProgress += count;
    if (mProgress > 0) CloudData::GetInstance().UploadActivityData(mProgress, level, mRules.board);
}

bool Tournament::HasUnshownProgress(int* count) const {
    *count = mProgress - mShownProgress;
    return IsValid() && *count > 0;
}

bool Tournament::CanClaimPersonalPrize() const {
    const int next = mPersonalPrizeCount;
    return IsUnlocked() && IsValid() && next >= 0 && next < int(mRules.targets.size()) &&
           mProgress >= mRules.targets[std::size_t(next)].first;
}

Prize Tournament::ClaimPersonalPrizes() {
    Prize all;
    while (CanClaimPersonalPrize()) {
        const Prize& prize = mRules.targets[std::size_t(mPersonalPrizeCount.Get())].second;
        GrantPrize(prize);
        all += prize;
        mPersonalPrizeCount += 1;
        SendMilestone(fmt::format("personal_{}", mPersonalPrizeCount.Get()));
    }
    return all;
}

Prize Tournament::GetRankingPrize(int rank) const {
    if (rank >= 0)
        for (const auto& [lastPlace, prize] : mRules.places)
            if (rank < lastPlace) return prize;
    return {};
}

bool Tournament::CanClaimRankingPrize() const {
    return IsUnlocked() && IsValid() && IsTimeUp() && !GetRankingPrize(mRanking.GetOwnRank()).IsEmpty();
}

// The server's last list decides, but it may be out of reach just now. Who took part has a day to fetch it.
bool Tournament::IsPlaceUnknown() const {
    return mProgress > 0 && mRanking.GetEntries().empty() && CloudData::GetInstance().HasServer() &&
           DateTime::Now() < GetEndTime().AddDays(1);
}

bool Tournament::HasEndToShow() const {
    return IsValid() && IsTimeUp() && !(IsPlaceUnknown() && mRanking.HasAsked(GetEndTime()));
}

Prize Tournament::ClaimRankingPrize() {
    if (!CanClaimRankingPrize()) return {};
    const int rank = mRanking.GetOwnRank();
    const Prize prize = GetRankingPrize(rank);
    GrantPrize(prize);
    Close();
    OnExpired();
    SendMilestone(fmt::format("place_{}", rank < 3 ? rank + 1 : rank < 5 ? 5 : 10));
    TryOpen();
    return prize;
}

Prize Tournament::ClaimPrizes() {
    Prize all = ClaimPersonalPrizes();
    all += ClaimRankingPrize();
    return all;
}

BellTournament::BellTournament(EventRow row, Rules rules) : Tournament(std::move(row), std::move(rules)) {
    const std::string& name = GetRow().name;
    mNamed.emplace_back(name + ".ResetLevelCollect", std::function([this] { mLevelCount = 0; }));
    mNamed.emplace_back(name + ".AddLevelCollect", std::function([this](CollectItemType item, int count, int x, int y) {
                            AddLevelCollect(item, count, x, y);
                        }));
    mNamed.emplace_back(name + ".TryGetLevelCollect", std::function([this](CollectItemType* item, int* count) {
                            *item = CollectItemType::bell;
                            *count = mLevelCount;
                            return mLevelCount > 0;
                        }));
    mNamed.emplace_back(name + ".SaveLevelProgress", std::function([this] { SaveLevelProgress(); }));
}

void BellTournament::AddLevelCollect(CollectItemType item, int count, int x, int y) {
    const LevelInfo* const level = GamePlay::mLevelInfo;
    if (!IsValid() || item != CollectItemType::bell || !level) return;
    if (level->mIndex < ProgressManager::GetInstance().mCurrentLevel) return;
    mLevelCount += count;
    if (const GamePlay* const game = GamePlay::GetInstance())
        Tell("AchievementTipWindow.ShowTip",
             AchievementTipInfo{AchievementTipKind::bell, count, game->mContent->ToCanvas(GetCentre(x, y))});
}

void BellTournament::SaveLevelProgress() {
    Add(std::exchange(mLevelCount, 0), GamePlay::mLevelInfo ? GamePlay::mLevelInfo->mIndex : 0);
}

StarTournament::StarTournament(EventRow row, Rules rules) : Tournament(std::move(row), std::move(rules)) {
    mNamed.emplace_back(GetRow().name + ".AddStars", std::function([this](int stars) {
                            Add(stars, GamePlay::mLevelInfo ? GamePlay::mLevelInfo->mIndex : 0);
                        }));
}

// The bells come first, and the server has to know whose stars they are.
bool StarTournament::MayOpen() const {
    return !Ask<bool>("CollectActivityManager.IsValid") && !Ask<bool>("ThanksgivingCollectManager.IsValid") &&
           !(GameInterfaceManager::GetInstance().GetFacebookId().empty() && NativeBridge::GetUniqueId().empty());
}

// Monday and Tuesday, Wednesday and Thursday, Friday to Sunday.
std::optional<EventPeriod> StarTournament::FindPeriod(DateTime now) const {
    static constexpr int daysLeft[7] = {0, 1, 0, 1, 0, 2, 1}; // from Sunday on
    const bool isShort = now.Date() == DateTime::Parse("2020-09-04");
    const DateTime lastDay = now.Date().AddDays(isShort ? 0 : daysLeft[now.DayOfWeek()]);
    const std::int64_t minutes = (lastDay.AddDays(1).AddSeconds(-1) - now) / 60;
    return EventPeriod{now, now.AddSeconds(minutes * 60), ""};
}
