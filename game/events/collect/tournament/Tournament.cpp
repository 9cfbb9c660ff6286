// Counting, claiming, and beginning anew.
#include "game/events/collect/tournament/Tournament.h"

#include "game/app/ProgressManager.h"
#include "game/app/native/NativeBridge.h"
#include "game/board/BoardSpace.h"
#include "game/board/GamePlay.h"
#include "game/levelflow/AchievementTipInfo.h"
#include "game/platform/CloudData.h"
#include "game/platform/GameInterfaceManager.h"
#include "game/platform/TournamentDays.h"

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
    mNamed.emplace_back(name + ".OnLoggedIn", std::function([this] { OnLoggedIn(); }));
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

void Tournament::OnLoggedIn() {
    const int level = ProgressManager::GetInstance().mCurrentLevel;
    if (IsValid() && mProgress > 0) CloudData::GetInstance().MoveActivityData(mProgress, level, mRules.board);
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
    return IsUnlocked() && IsValid() && IsTimeUp() && mProgress > 0 && !IsPlaceUnknown() &&
           !GetRankingPrize(mRanking.GetOwnRank()).IsEmpty();
}

// A list from after the end decides, but the server may be out of reach just now. After a day without it an older one
// holds. Stars without any list wait as long as the server keeps it, and where there is no server yet, until there is one;
// bells don't, for the next tournament has prizes that need no list.
bool Tournament::IsPlaceUnknown() const {
    constexpr int daysKept = 15;
    if (mProgress <= 0 || mRanking.HasAnswer(GetEndTime())) return false;
    const bool canWait = mRanking.GetEntries().empty() && mRules.targets.empty();
    if (!CloudData::GetInstance().HasServer()) return canWait;
    return DateTime::Now() < GetEndTime().AddDays(canWait ? daysKept : 1);
}

bool Tournament::HasEndToShow() const {
    const bool canAsk = CloudData::GetInstance().HasServer() && !mRanking.HasAsked(GetEndTime());
    return IsValid() && IsTimeUp() && (canAsk || !IsPlaceUnknown());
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

std::optional<EventPeriod> StarTournament::FindPeriod(DateTime now) const {
    const std::int64_t minutes = (GetLastTournamentDay(now).AddDays(1).AddSeconds(-1) - now) / 60;
    return EventPeriod{now, now.AddSeconds(minutes * 60), ""};
}
