// Every pack gives what its row says, at the price that the store names.
#include "game/app/native/NativeBridge.h"
#include "game/app/store/Commodities.h"
#include "game/platform/GameInterfaceManager.h"
#include "game/shop/PurchaseGrant.h"
#include "game/shop/packs/CommodityManager.h"
#include "game/shop/packs/CommodityPacks.h"
#include "game/shop/packs/PackGoods.h"
#include "tests/app/AppTest.h"

#include <nlohmann/json.hpp>

#include <array>

namespace {

class PacksTest : public AppTest {
protected:
    std::array<int, 8> GetGoods() const {
        return {player.RandomPosRocket,
                player.RandomPosBomb,
                player.RandomPosBall,
                player.HammerNum,
                player.CrossRocketNum,
                player.FerrisWheelNum,
                player.Gold,
                int(player.UserTotalCash * 100 + 0.5f)};
    }
    CommodityManager& catalogue = CommodityManager::GetInstance();
};

} // namespace

TEST_F(PacksTest, GiveWhatTheirRowSays) {
    for (const std::span<const CommodityPack> seller :
         {std::span<const CommodityPack>(CommodityPacks::Shop), std::span<const CommodityPack>(CommodityPacks::Gift),
          std::span<const CommodityPack>(CommodityPacks::Relive), std::span<const CommodityPack>(CommodityPacks::Hard)})
        for (const CommodityPack& pack : seller) {
            SCOPED_TRACE(pack.CommodityId);
            EXPECT_NE(catalogue.GetPriceText(pack.CommodityId), "") << "nobody can buy it";
            Store::Get().OpenInMemory();
            players.Load();
            std::array<int, 8> expected = GetGoods();
            const int goods[] = {pack.RandomPosRocket, pack.RandomPosBomb,
                                 pack.RandomPosBall,   pack.HammerNum,
                                 pack.CrossRocketNum,  pack.FerrisWheelNum,
                                 pack.Coins,           int(catalogue.GetListPrice(pack.CommodityId) * 100 + 0.5f)};
            for (std::size_t i = 0; i < expected.size(); ++i) expected[i] += goods[i];
            PurchaseGrant::Grant(pack.CommodityId);
            EXPECT_EQ(GetGoods(), expected);
            const std::int64_t seconds = std::int64_t(pack.InfiniteLifeHours) * 3600;
            EXPECT_EQ(std::max<std::int64_t>(players.GetInfiniteLifeEndTime() - DateTime::Now(), 0), seconds);
        }
}

TEST_F(PacksTest, TellHowLongLivesAreUnlimitedToTheHalfDay) {
    for (const auto& [hours, text] : {std::pair(0.5f, "0.5h"), {12, "12h"}, {24, "24h"}, {36, "1.5d"}, {72, "3d"}})
        EXPECT_EQ(PackGoods::GetLifeText({.InfiniteLifeHours = hours}), text);
}

TEST_F(PacksTest, TheStoreNamesItsPricesAndFaultsLeaveTheEarlierOnes) {
    for (int commodity = 0; commodity < Commodities::Count; ++commodity)
        EXPECT_NE(catalogue.GetPriceText(commodity), "") << commodity;
    const auto read = [&](const char* price) {
        catalogue.ReadCommodityInfos(fmt::format(
            R"([{{"productId": "r5_tnhe014407011.coin.0499", "price_currency_code": "IDR", "price": {}}}])", price));
        return catalogue.GetPriceText(2);
    };
    EXPECT_EQ(catalogue.GetPriceText(2), "USD 4.99");
    EXPECT_EQ(read("\"74900000000\""), "IDR 74900");
    EXPECT_EQ(read("1499000000000"), "IDR 1499000");
    for (const char* const fault : {"\"\"", "\"much\"", "null", "-5", "\"nan\""})
        EXPECT_EQ(read(fault), "IDR 1499000") << fault;
    for (const char* const fault : {"no list", "{}", "[3, null]", "[{}]"}) catalogue.ReadCommodityInfos(fault);
    EXPECT_EQ(catalogue.GetPriceText(2), "IDR 1499000");
    EXPECT_EQ(catalogue.GetPriceText(-1) + catalogue.GetPriceText(Commodities::Count), "");
    catalogue.Init();
}

TEST_F(PacksTest, WhatWasPaidForArrivesAfterTheNextStartOnce) {
    const auto start = [&](const std::function<void(LocalAnswers&)>& play) {
        LocalPlatform next(world, nlohmann::json::object());
        NativeBridge::InitSDK();
        play(next.GetAnswers());
    };
    start([&](LocalAnswers& store) {
        store.purchase = LocalChoice::yes;
        store.delay = 1;
        GameInterfaceManager::GetInstance().BuyCommodity(3);
        Run(1.5f); // paid, but the game is killed before it hears of it
    });
    EXPECT_EQ(player.Gold, 100);
    for (int starts = 0; starts < 2; ++starts) start([&](LocalAnswers&) { Run(1); });
    EXPECT_EQ(player.Gold, 1100);
}
