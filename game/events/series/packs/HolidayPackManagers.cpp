// When Christmas and Halloween sell.
#include "game/app/DatedEvent.h"
#include "game/events/series/packs/HolidayPacks.h"

#include <algorithm>

namespace {

auto FindIn(const std::vector<CommodityPack>& packs) {
    return [&packs](int commodity) -> const CommodityPack* {
        const auto found = std::ranges::find(packs, commodity, &CommodityPack::CommodityId);
        return found == packs.end() ? nullptr : &*found;
    };
}

Announcement christmas({.name = "ChristmasPackManager",
                        .prefix = "pimMap",
                        .periods = {Days("2019-12-20", "2020-01-01", "pimMap_ChristmasPack_2019_12_20_1_1")},
                        .openedWord = "OpenRecord"});
const Entry christmasPack("ChristmasPackManager.GetPackById", FindIn(HolidayPacks::christmas));

// Every year around Halloween, until somebody buys. It pops up once in each run of the game, from the second one on.
class HalloweenPackManager final : public DatedEvent {
public:
    static HalloweenPackManager& GetInstance() {
        static HalloweenPackManager manager;
        return manager;
    }

    void Init() override {
        mAppOpenCount += 1;
        mHasPopped = false;
        DatedEvent::Init();
    }
    bool CanAutoPop() const override { return IsUnlocked() && IsValid() && mAppOpenCount > 1 && !mHasPopped; }
    void AddPopCount() override { mHasPopped = true; }

    void OnPackBought() {
        mBoughtYears.Add(std::to_string(DateTime::Now().ToParts().year));
        Close();
        Tell("GiftPackage.SkipCurrentGift");
    }

private:
    HalloweenPackManager()
        : DatedEvent({.name = "HalloweenPackManager", .prefix = "pimMap", .end = EventRow::End::passed}) {}

    bool MayOpen() const override { return mBoughtYears.Get().empty(); }
    std::optional<EventPeriod> FindPeriod(DateTime now) const override { return FindYearly(now, "10-30", "11-02"); }

    Stored<int> mAppOpenCount{Key("AppOpenCount")};
    Stored<std::vector<std::string>> mBoughtYears{Key("BuyStatus")};
    bool mHasPopped = false;
};

EVENT(HalloweenPackManager);
ENTER(HalloweenPackManager, OnPackBought);
const Entry popped("HalloweenPackManager.MarkPopped", [] { HalloweenPackManager::GetInstance().AddPopCount(); });
const Entry halloweenPack("HalloweenPackManager.GetPackById", FindIn(HolidayPacks::halloween));

} // namespace
