#include "game/events/collect/keys/KeyActivityManager.h"

#include "game/app/GameConfigManager.h"
#include "game/app/Only.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/player/Lots.h"
#include "game/levelflow/start/StartBoosters.h"

#include <array>

KeyActivityManager& KeyActivityManager::GetInstance() { return Only<KeyActivityManager>(); }

static bool IsUnlocked() {
    return GetReachedLevel() >= GameConfigManager::GetInstance().GetUnlockLevels().KeyActivityLevel;
}

void KeyActivityManager::Init() {
    SyncShownProgress();
    CheckExpiry();
}

void KeyActivityManager::SetOpen(bool isOpen) {
    mIsValid = isOpen;
    mProgress = 0;
    SyncShownProgress();
}

// A start that lies ahead is from a clock that was wrong. Less than a day is only a time zone further west, where the
// weekend ends as late as anywhere.
void KeyActivityManager::CheckExpiry() {
    const DateTime now = DateTime::Now();
    if (mStartTime > now.AddDays(1) && !WrongClock::IsReset()) mStartTime = now;
    if (mIsValid && now >= GetEnd() && mProgress < Target) SetOpen(false);
}

// Days from today to the last one of this weekend, or -1 on a day on which none begins.
static int GetDaysLeft() {
    enum { sunday = 0, friday = 5, saturday = 6 };
    const int level = GetReachedLevel();
    switch (DateTime::Now().DayOfWeek()) {
        case friday: return level < 500 ? -1 : 2;
        case saturday: return level < 100 ? 0 : 1;
        case sunday: return level < 100 ? -1 : 0;
        default: return -1;
    }
}

// On these weekends other events took place.
static bool IsInPauseWindow() {
    const DateTime now = DateTime::Now();
    for (const auto& [first, last] : {std::pair{"2019-12-20", "2019-12-22"}, std::pair{"2019-12-27", "2019-12-29"}})
        if (*DateTime::Parse(first) < now && now < DateTime::Parse(last)->AddDays(1).AddSeconds(-1)) return true;
    return false;
}

bool KeyActivityManager::CanStartNow() const {
    return !IsInPauseWindow() && DateTime::Now() >= GetEnd() && GetDaysLeft() >= 0;
}

void KeyActivityManager::TryOpen() {
    if (!IsUnlocked() || mIsValid || !CanStartNow()) return;
    const DateTime now = DateTime::Now();
    SetOpen(true);
    mStartTime = now;
    mDuration = int((now.Date().AddDays(GetDaysLeft() + 1).AddSeconds(-1) - now) / 60);
    NativeBridge::SetAdjustEvent("keys_started");
}

void KeyActivityManager::AddLevelWin() {
    if (mIsValid) mProgress += 1;
}

int KeyActivityManager::GetRemainingSeconds() const {
    const DateTime now = DateTime::Now();
    return IsUnlocked() && mIsValid && now < GetEnd() ? int(GetEnd() - now) : -1;
}

bool KeyActivityManager::CanClaimPrize() const { return IsUnlocked() && mIsValid && mProgress >= Target; }

Prize KeyActivityManager::ClaimPrize() {
    if (!CanClaimPrize()) return {};
    using enum PrizeType;
    constexpr std::array tools{prop_hammer, prop_rocket_cross, prop_ferrisWheel};
    Prize prize{.Coins = 150};
    prize += MakePrize(StartBoosterKinds[GetLots().Range(0, 3)], 3);
    prize += MakePrize(tools[std::size_t(GetLots().Range(0, 3))], 3);
    GrantPrize(prize);
    SetOpen(false);
    NativeBridge::SetAdjustEvent("keys_prize");
    return prize;
}
