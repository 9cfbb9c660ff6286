#include "game/events/collect/thief/CatchThiefManager.h"

#include "game/app/Only.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/player/Lots.h"
#include "game/levelflow/start/StartBoosters.h"
#include "game/platform/strategy/FeatureAndStrategyManager.h"
#include "game/shop/piggy/PiggyBankManager.h"

static constexpr int unlockLevel = 34, firstStop = 7, lastStop = 10;
static constexpr int startPause = 20 * 60, chase = 30 * 60;

CatchThiefManager& CatchThiefManager::GetInstance() { return Only<CatchThiefManager>(); }

void CatchThiefManager::CheckExpiry() {
    EndBy(mLastStartTime, DateTime::Now());
    EndBy(mEndTime, DateTime::Now().AddSeconds(chase));
    if (mIsValid && !mIsCaught && DateTime::Now() >= mEndTime) mIsValid = false;
}

bool CatchThiefManager::CanStart() const {
    const int level = GetReachedLevel();
    const int lastLevel = int(ProgressManager::GetInstance().GetLevels().size()) - lastStop - 1;
    return level >= unlockLevel && level < lastLevel && FeatureAndStrategyManager::IsActive(StrategyId::thief) &&
           !mIsValid && DateTime::Now() - mLastStartTime > startPause;
}

void CatchThiefManager::TryStart() {
    if (!CanStart()) return;
    const DateTime now = DateTime::Now();
    mIsValid = true;
    mIsCaught = false;
    mLastStartTime = now;
    mEndTime = now.AddSeconds(chase);
    mStartLevel = GetReachedLevel();
    mThiefLevel = GetReachedLevel();
    NativeBridge::SetAdjustEvent("thief_started");
}

void CatchThiefManager::AddLevelWin() {
    if (GetRemainingSeconds() > 0 && IsThiefReached()) mIsCaught = true;
}

int CatchThiefManager::GetRemainingSeconds() const {
    const DateTime now = DateTime::Now();
    return GetReachedLevel() >= unlockLevel && mIsValid && now < mEndTime ? int(mEndTime.Get() - now) : -1;
}

int CatchThiefManager::GetThiefTargetLevel() const {
    return mStartLevel + (GetReachedLevel() < mStartLevel + firstStop ? firstStop : lastStop);
}

bool CatchThiefManager::IsThiefReached() const {
    return GetReachedLevel() >= unlockLevel && mIsValid && GetReachedLevel() >= GetThiefTargetLevel();
}

Prize CatchThiefManager::ClaimCatchPrize() {
    if (!IsThiefReached()) return {};
    using enum PrizeType;
    Prize prize{.Coins = 25, .Lives = 1};
    prize += MakePrize(StartBoosterKinds[GetLots().Range(0, 3)], 1);
    GrantPrize(prize, GetPlatformLifeCap());
    mIsValid = false;
    PiggyBankManager::GetInstance().AddThief();
    NativeBridge::SetAdjustEvent("thief_caught");
    return prize;
}
