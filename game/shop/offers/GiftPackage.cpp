#include "game/shop/offers/GiftPackage.h"

#include "game/app/GameConfigManager.h"
#include "game/app/Only.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/player/Lots.h"
#include "game/shop/packs/CommodityPacks.h"

static constexpr int count = int(std::size(CommodityPacks::Gift));
static constexpr int hour = 3600, day = 24 * hour, rest = 3 * hour;

GiftPackage& GiftPackage::GetInstance() { return Only<GiftPackage>(); }

void GiftPackage::Init() {
    ResetDailyCounters(0);
    mOpensToday += 1;
}

void GiftPackage::ResetDailyCounters(int opens) {
    if (!BeginsLaterDay(mLastResetTime)) return;
    mOpensToday = opens;
    mPopsToday = 0;
}

bool GiftPackage::IsUnlocked() {
    return GetReachedLevel() >= GameConfigManager::GetInstance().GetUnlockLevels().GiftPackageLevel;
}

void GiftPackage::Offer(int index, DateTime appearTime) {
    mCurrent = index;
    mAppearTime = appearTime;
}

int GiftPackage::GetRemainingSeconds() {
    if (!IsUnlocked() || mOpensToday <= 1) return -1;
    const DateTime now = DateTime::Now(), appearTime = mAppearTime;
    if (mCurrent < 0) {
        if (now <= appearTime) return -1;
        const bool hasNext = mProgress >= 0 && mProgress < count;
        Offer(hasNext ? mProgress.Get() : GetLots().Range(1, count), now);
        return day;
    }
    const std::int64_t elapsed = now - appearTime;
    if (elapsed < day) return int(day - elapsed);
    Offer(-1, appearTime.AddSeconds(day + rest));
    return -1;
}

const CommodityPack* GiftPackage::GetCurrentGift() const {
    return mCurrent >= 0 && mCurrent < count ? &CommodityPacks::Gift[mCurrent] : nullptr;
}

bool GiftPackage::CanAutoPop() {
    const std::int64_t sinceLast = DateTime::Now() - mLastPopTime;
    if (!IsUnlocked() || mOpensToday < 2 || mPopsToday > 2 || sinceLast < 0) return false;
    return GetRemainingSeconds() > 0 && sinceLast > 10 * 60;
}

void GiftPackage::AddPopCount() {
    mLastPopTime = DateTime::Now();
    mPopsToday += 1;
}

void GiftPackage::OnGiftBought() {
    mProgress = std::clamp(mProgress + 1, 0, count);
    SkipCurrentGift();
}

void GiftPackage::SkipCurrentGift() { Offer(-1, DateTime::Now().AddSeconds(rest)); }
