// Says when the packs of Christmas and Halloween are sold.
#include "game/app/DatedEvent.h"
#include "game/events/series/packs/HolidayPacks.h"
#include "game/shop/offers/GiftPackage.h"
#include "game/shop/packs/CommodityPacks.h"

namespace {

class HolidayPackManager : public DatedEvent {
public:
    HolidayPackManager(const std::vector<CommodityPack>& packs, EventRow row)
        : DatedEvent(std::move(row)), mPacks(packs) {}

    const CommodityPack* GetPackById(int commodity) const final { return CommodityPacks::Find(mPacks, commodity); }

private:
    const std::vector<CommodityPack>& mPacks;
};

HolidayPackManager christmas(HolidayPacks::christmas,
                             {.name = "ChristmasPackManager",
                              .prefix = "pimMap",
                              .periods = {Days("2019-12-20", "2020-01-01", "pimMap_ChristmasPack_2019_12_20_1_1")},
                              .openedWord = "OpenRecord"});

// The packs of Halloween come every year, until somebody buys one. Their window pops up once in each run of the game,
// from the second one on.
class HalloweenPackManager final : public HolidayPackManager {
public:
    HalloweenPackManager()
        : HolidayPackManager(HolidayPacks::halloween,
                             {.name = "HalloweenPackManager", .prefix = "pimMap", .end = EventRow::End::passed}) {}

    void Init() override {
        mAppOpenCount += 1;
        mHasPopped = false;
        DatedEvent::Init();
    }
    bool CanAutoPop() const override { return IsUnlocked() && IsValid() && mAppOpenCount > 1 && !mHasPopped; }
    void AddPopCount() override { mHasPopped = true; }

    void OnPackBought() override {
        mBoughtYears.Add(std::to_string(DateTime::Now().ToParts().year));
        Close();
        GiftPackage::GetInstance().SkipCurrentGift();
    }

private:
    bool MayOpen() const override { return mBoughtYears.Get().empty(); }
    std::optional<EventPeriod> FindPeriod(DateTime now) const override { return FindYearly(now, "10-30", "11-02"); }

    Stored<int> mAppOpenCount{Key("AppOpenCount")};
    Stored<std::vector<std::string>> mBoughtYears{Key("BuyStatus")};
    bool mHasPopped = false;
};
HalloweenPackManager halloween;

} // namespace
