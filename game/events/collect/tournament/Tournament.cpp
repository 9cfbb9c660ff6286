#include "game/events/collect/tournament/Tournament.h"

#include "game/app/levels/CurrentLevel.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/native/NativeBridge.h"
#include "game/levelflow/play/AchievementTipWindow.h"
#include "game/platform/CloudData.h"
#include "game/platform/GameInterfaceManager.h"
#include "game/platform/TournamentDays.h"

#include <fmt/format.h>

#include <algorithm>

Tournament::Tournament(EventRow row, Rules rules)
    : DatedEvent(std::move(row)),
      mRules(std::move(rules)),
      mRanking(mRules.ranking, mRules.board, [this] { return GetProgress(); }) {}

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

void Tournament::Add(int count) {
    if (!IsValid()) return;
    const int level = CurrentLevel::mLevelInfo ? CurrentLevel::mLevelInfo->mIndex : 0;
    mProgress += count;
    if (mProgress > 0) CloudData::GetInstance().UploadActivityData(mProgress, level, mRules.board);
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
    return IsUnlocked() && IsValid() && IsTimeUp() && mProgress > 0 &&
           !GetRankingPrize(mRanking.GetOwnRank()).IsEmpty();
}

// Who has never seen a list and comes home without a connection has a day to ask again: his place may earn a prize.
bool Tournament::MayHaveWon() const {
    return mProgress > 0 && mRanking.GetEntries().empty() && CloudData::GetInstance().HasServer() &&
           DateTime::Now() < GetEndTime().AddDays(1);
}

Prize Tournament::ClaimRankingPrize() {
    if (!CanClaimRankingPrize()) return {};
    const int rank = mRanking.GetOwnRank();
    const Prize prize = GetRankingPrize(rank);
    GrantPrize(prize);
    Close();
    if (IsForBells()) EndRanking(); // their number stays until the next period opens
    else OnExpired();
    SendMilestone(fmt::format("place_{}", rank < 3 ? rank + 1 : rank < 5 ? 5 : 10));
    TryOpen();
    return prize;
}

Prize Tournament::ClaimPrizes() {
    Prize all = ClaimPersonalPrizes();
    all += ClaimRankingPrize();
    return all;
}

void BellTournament::AddLevelCollect(int count, int x, int y) {
    const LevelInfo* const level = CurrentLevel::mLevelInfo;
    if (!IsValid() || !level) return;
    if (level->mIndex < GetReachedLevel()) return;
    mLevelCount += count;
    AchievementTipWindow::ShowTip({AchievementTipKind::bell, count, {x, y}});
}

bool BellTournament::AddLevelWin() {
    Add(mLevelCount);
    mLevelCount = 0;
    return false;
}

// The star tournament waits for the bells, and needs an id under which the server knows the player.
bool StarTournament::MayOpen() const {
    return std::ranges::none_of(BellTournament::GetBoth(), &Tournament::IsValid) &&
           !(GameInterfaceManager::GetInstance().GetFacebookId().empty() && NativeBridge::GetUniqueId().empty());
}

std::optional<EventPeriod> StarTournament::FindPeriod(DateTime now) const {
    const std::int64_t minutes = (GetLastTournamentDay(now).AddDays(1).AddSeconds(-1) - now) / 60;
    return EventPeriod{now, now.AddSeconds(minutes * 60), ""};
}
