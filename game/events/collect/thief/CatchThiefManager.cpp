// The chase, and what it pays.
#include "game/events/collect/thief/CatchThiefManager.h"

#include "game/app/Lots.h"
#include "game/app/Named.h"
#include "game/app/Only.h"
#include "game/app/ProgressManager.h"
#include "game/app/native/NativeBridge.h"
#include "game/platform/strategy/FeatureAndStrategyManager.h"

#include <array>

ENTER(CatchThiefManager, CheckExpiry);
ENTER(CatchThiefManager, CanStart);
ENTER(CatchThiefManager, TryStart);
ENTER(CatchThiefManager, IsValid);
ENTER(CatchThiefManager, GetThiefLevel);
ENTER(CatchThiefManager, SetThiefLevel);
ENTER(CatchThiefManager, GetThiefTargetLevel);
ENTER(CatchThiefManager, GetRemainingSeconds);
ENTER(CatchThiefManager, IsThiefReached);
ENTER(CatchThiefManager, IsPiggyBankFull);
ENTER(CatchThiefManager, ResetPiggyBankProgress);

static constexpr int unlockLevel = 34, firstStop = 7, lastStop = 10;
static constexpr int startPause = 20 * 60, chase = 30 * 60;

CatchThiefManager& CatchThiefManager::GetInstance() { return Only<CatchThiefManager>(); }

static int GetPlayersLevel() { return ProgressManager::GetInstance().mCurrentLevel; }

void CatchThiefManager::CheckExpiry() {
    EndBy(mLastStartTime, DateTime::Now());
    EndBy(mEndTime, DateTime::Now().AddSeconds(chase));
    if (mIsValid && DateTime::Now() >= mEndTime) mIsValid = false;
}

bool CatchThiefManager::CanStart() const {
    const int level = GetPlayersLevel();
    const int lastLevel = int(ProgressManager::GetInstance().GetLevels().size()) - lastStop - 1;
    return level >= unlockLevel && level < lastLevel && FeatureAndStrategyManager::IsActive(StrategyId::thief) &&
           !mIsValid && DateTime::Now() - mLastStartTime > startPause;
}

void CatchThiefManager::TryStart() {
    if (!CanStart()) return;
    const DateTime now = DateTime::Now();
    mIsValid = true;
    mLastStartTime = now;
    mEndTime = now.AddSeconds(chase);
    mStartLevel = GetPlayersLevel();
    mThiefLevel = GetPlayersLevel();
    NativeBridge::SetAdjustEvent("thief_started");
}

int CatchThiefManager::GetRemainingSeconds() const {
    const DateTime now = DateTime::Now();
    return GetPlayersLevel() >= unlockLevel && mIsValid && now < mEndTime ? int(mEndTime.Get() - now) : -1;
}

int CatchThiefManager::GetThiefTargetLevel() const {
    return mStartLevel + (GetPlayersLevel() < mStartLevel + firstStop ? firstStop : lastStop);
}

bool CatchThiefManager::IsThiefReached() const {
    return GetPlayersLevel() >= unlockLevel && mIsValid && GetPlayersLevel() >= GetThiefTargetLevel();
}

Prize CatchThiefManager::ClaimCatchPrize() {
    if (!IsThiefReached()) return {};
    using enum PrizeType;
    constexpr std::array boosters{prop_RandomPosRocket, prop_RandomPosBomb, prop_RandomPosBall};
    Prize prize{.Coins = 25, .Lives = 1};
    prize += MakePrize(boosters[std::size_t(GetLots().Range(0, 3))], 1);
    GrantPrize(prize);
    mIsValid = false;
    mPiggyProgress += 1;
    NativeBridge::SetAdjustEvent("thief_caught");
    return prize;
}
