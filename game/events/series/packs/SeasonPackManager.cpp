#include "game/events/series/packs/SeasonPackManager.h"

#include "game/app/levels/ProgressManager.h"
#include "game/app/player/AppOpenCountManager.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/store/Commodities.h"
#include "game/shop/packs/CommodityPacks.h"

static EventRow SeasonPack(std::string name, EventPeriod period) {
    return {.name = std::move(name), .periods = {std::move(period)}, .openedWord = "OpenRecord", .popsDaily = true};
}

static EventRow From(int level, EventRow row) {
    row.unlockLevel = level;
    return row;
}

static SeasonPackManager packManagers[] = {
    {SeasonPack("MotherDayPackManager", Days("2020-05-04", "2020-05-14", "qv_MotherDayPack_2020_5_4_to_14")),
     {.firstCommodity = Commodities::MotherDayPacks, .begin = "2020-05-04"}},
    {From(30,
          SeasonPack("FatherDayPackManager", Days("2021-03-29", "2021-04-11", "qv_FatherDayPack_2021_3_29_to_4_11"))),
     {.firstCommodity = Commodities::FatherDayPacks, .begin = "2020-10-19"}},
    {SeasonPack("SummerDayPackManager", Days("2021-06-24", "2021-07-11", "qv_SummerDayPack_2021_6_24_to_7_11")),
     {.firstCommodity = Commodities::SummerDayPacks, .skinCount = 2, .begin = "2021-06-24", .newcomerLevel = 19}},
    {SeasonPack("ThanksgivingPackManager", Days("2020-11-09", "2020-11-29", "qv_ThanksgivingPack_2020_11_9_to_11_29")),
     {.firstCommodity = Commodities::ThanksgivingPacks, .begin = "2020-11-09"}},
};

SeasonPackManager::SeasonPackManager(EventRow row, const Offer& offer) : DatedEvent(std::move(row)), mOffer(offer) {
    constexpr CommodityPack sizes[] = {
        WithEach(2, {.CommodityId = 0, .Coins = 1000, .InfiniteLifeHours = 48}),
        WithEach(4, {.CommodityId = 1, .Coins = 3000, .InfiniteLifeHours = 96}),
        WithEach(10, {.CommodityId = 2, .Coins = 10000, .InfiniteLifeHours = 240}),
    };
    for (int skin = 0; skin < offer.skinCount; ++skin)
        for (const CommodityPack& size : sizes)
            mPacks.emplace_back(size).CommodityId += offer.firstCommodity + 3 * skin;
}

bool SeasonPackManager::MayOpen() const {
    const AppOpenCountManager& starts = AppOpenCountManager::GetInstance();
    const bool isNew = starts.GetFirstRunTime() > DateTime::Parse(mOffer.begin).value_or(DateTime());
    return !isNew || starts.GetOpenCount() >= 2 || GetReachedLevel() > mOffer.newcomerLevel;
}

const CommodityPack& SeasonPackManager::GetPackForPlayer() const {
    const float paid = PlayerDataManager::GetInstance().GetPlayerData().UserTotalCash;
    return mPacks[paid < 0.1f ? 0 : paid < 20 ? 1 : 2];
}

const CommodityPack* SeasonPackManager::GetPackById(int commodity) const {
    return CommodityPacks::Find(mPacks, commodity);
}
