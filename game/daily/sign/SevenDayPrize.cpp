#include "game/daily/sign/SevenDayPrize.h"

#include "game/app/GameConfigManager.h"
#include "game/app/Only.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/native/NativeBridge.h"

#include <fmt/format.h>

#include <algorithm>

SevenDayPrize& SevenDayPrize::GetInstance() { return Only<SevenDayPrize>(); }

void SevenDayPrize::Init() { mAppOpenCount += 1; }

std::vector<int> SevenDayPrize::GetClaimRates() const {
    std::vector<int> rates = mClaimRates;
    rates.resize(DayCount);
    return rates;
}

int SevenDayPrize::GetTodayIndex() const {
    const std::vector<int> rates = GetClaimRates();
    const auto open = std::ranges::find(rates, 0);
    return open == rates.end() ? -1 : int(open - rates.begin());
}

const Prize& SevenDayPrize::GetLastPrize() const {
    const int next = std::max(GetTodayIndex(), 0); // after the last day comes the first one
    return Prizes[(next + DayCount - 1) % DayCount];
}

// Players can't sign in during the very first run of the game. After each later start they can when they come home from
// a level.
bool SevenDayPrize::CanSignToday() {
    const int unlockLevel = GameConfigManager::GetInstance().GetUnlockLevels().SevenDaySignLevel;
    const DateTime now = DateTime::Now(), last = mLastPrizeTime;
    if (mAppOpenCount < 2 || mMapEntryCount < 2 || GetReachedLevel() < unlockLevel) return false;
    if (now.Date() == last.Date()) return false;
    if (GetTodayIndex() < 0) mClaimRates = std::vector<int>(DayCount);
    if (BeginsNewDay(mPopCountResetTime)) mPopCount = 0;
    return now >= last;
}

static void SendFirstClaim(int day) {
    NativeBridge::SetAdjustEventOnce(fmt::format("sign_in_day_{}", day + 1), fmt::format("1_{}ts_sign_ret", day + 1));
}

// The start pays whoever has ended the game on a video's last picture. That counts for the day on which the sign-in was
// offered, and leaves today's prize.
Prize SevenDayPrize::ClaimToday(int rate) {
    const int day = GetTodayIndex();
    const DateTime time = mMapEntryCount > 0 ? DateTime::Now() : mPopCountResetTime.Get();
    if (day < 0 || time.Date() <= mLastPrizeTime.Get().Date()) return {};
    SendFirstClaim(day);
    std::vector<int> rates = GetClaimRates();
    rates[std::size_t(day)] = rate;
    mClaimRates = rates;
    mLastPrizeTime = time;
    mTotalSignCount += 1;
    Prize prize;
    for (int i = 0; i < rate; ++i) prize += Prizes[day];
    GrantPrize(prize);
    return prize;
}
