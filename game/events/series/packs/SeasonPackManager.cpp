// The seasons that sell, and what their packs hold.
#include "game/events/series/packs/SeasonPackManager.h"

#include "game/app/AppOpenCountManager.h"
#include "game/app/PlayerDataManager.h"
#include "game/app/ProgressManager.h"

#include <algorithm>

static EventRow SeasonPack(std::string name, EventPeriod period) {
    return {.name = std::move(name), .periods = {std::move(period)}, .openedWord = "OpenRecord", .popsDaily = true};
}

static EventRow From(int level, EventRow row) {
    row.unlockLevel = level;
    return row;
}

static SeasonPackManager packManagers[] = {
    {SeasonPack("MotherDayPackManager", Days("2020-05-04", "2020-05-14", "qv_MotherDayPack_2020_5_4_to_14")),
     {.firstCommodity = 21, .begin = "2020-05-04"}},
    {From(30,
          SeasonPack("FatherDayPackManager", Days("2021-03-29", "2021-04-11", "qv_FatherDayPack_2021_3_29_to_4_11"))),
     {.firstCommodity = 61, .begin = "2020-10-19"}},
    {SeasonPack("SummerDayPackManager", Days("2021-06-24", "2021-07-11", "qv_SummerDayPack_2021_6_24_to_7_11")),
     {.firstCommodity = 27, .skinCount = 2, .begin = "2021-06-24", .newcomerLevel = 19}},
    {SeasonPack("ThanksgivingPackManager", Days("2020-11-09", "2020-11-29", "qv_ThanksgivingPack_2020_11_9_to_11_29")),
     {.firstCommodity = 52, .begin = "2020-11-09"}},
};

SeasonPackManager::SeasonPackManager(EventRow row, const Offer& offer)
    : DatedEvent(std::move(row)),
      mOffer(offer),
      mEntries(GetRow().name, [this]() -> DatedEvent& { return *this; }),
      mGetPackById(GetRow().name + ".GetPackById",
                   std::function([this](int commodity) { return GetPackById(commodity); })),
      mGetCommodityForPlayer(GetRow().name + ".GetCommodityForPlayer",
                             std::function([this] { return GetPackForPlayer().CommodityId; })) {
    constexpr CommodityPack sizes[] = {
        {0, 2, 2, 2, 2, 2, 2, true, 1000, 48, false, false, false, 1.99f},
        {1, 4, 4, 4, 4, 4, 4, true, 3000, 96, false, false, false, 9.99f},
        {2, 10, 10, 10, 10, 10, 10, true, 10000, 240, false, false, false, 49.99f},
    };
    for (int skin = 0; skin < offer.skinCount; ++skin)
        for (const CommodityPack& size : sizes)
            mPacks.emplace_back(size).CommodityId += offer.firstCommodity + 3 * skin;
}

bool SeasonPackManager::MayOpen() const {
    const AppOpenCountManager& starts = AppOpenCountManager::GetInstance();
    const bool isNew = starts.GetFirstRunTime() > DateTime::Parse(mOffer.begin).value_or(DateTime());
    return !isNew || starts.GetOpenCount() >= 2 || ProgressManager::GetInstance().mCurrentLevel > mOffer.newcomerLevel;
}

const CommodityPack& SeasonPackManager::GetPackForPlayer() const {
    const float paid = PlayerDataManager::GetInstance().GetPlayerData().UserTotalCash;
    return mPacks[paid < 0.1f ? 0 : paid < 20 ? 1 : 2];
}

const CommodityPack* SeasonPackManager::GetPackById(int commodity) const {
    const auto found = std::ranges::find(mPacks, commodity, &CommodityPack::CommodityId);
    return found == mPacks.end() ? nullptr : &*found;
}
