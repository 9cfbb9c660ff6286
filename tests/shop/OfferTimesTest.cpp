// When offers come and go, whatever the clock does.
#include "game/shop/PurchaseGrant.h"
#include "game/shop/offers/GiftPackage.h"
#include "game/shop/offers/PackOffer.h"
#include "game/shop/piggy/PiggyBankManager.h"
#include "tests/app/AppTest.h"

namespace {

class OfferTimesTest : public AppTest {
protected:
    OfferTimesTest() { Reach(40); }

    static constexpr int hour = 3600;
    GiftPackage& gift = GiftPackage::GetInstance();
    PiggyBankManager& bank = PiggyBankManager::GetInstance();
};

} // namespace

TEST_F(OfferTimesTest, AGiftBundleLastsADayAndTheNextIsLarger) {
    gift.Init();
    EXPECT_EQ(gift.GetRemainingSeconds(), -1); // none on a day's first start
    gift.Init();
    EXPECT_TRUE(gift.CanAutoPop());
    EXPECT_EQ(gift.GetCurrentGift()->CommodityId, 13);
    gift.AddPopCount();
    Wait(600);
    EXPECT_FALSE(gift.CanAutoPop());
    Wait(1);
    EXPECT_TRUE(gift.CanAutoPop());
    EXPECT_EQ(gift.GetRemainingSeconds(), 24 * hour - 601);

    Wait(24 * hour - 601);
    EXPECT_EQ(gift.GetRemainingSeconds(), -1);
    Wait(3 * hour);
    EXPECT_EQ(gift.GetRemainingSeconds(), -1);
    Wait(1);
    EXPECT_EQ(gift.GetRemainingSeconds(), 24 * hour);
    for (int bought = 0; bought < 6; ++bought) {
        EXPECT_EQ(gift.GetCurrentGift()->CommodityId, 13 + bought);
        gift.OnGiftBought();
        EXPECT_EQ(gift.GetCurrentGift(), nullptr);
        Wait(3 * hour + 1);
        gift.GetRemainingSeconds();
    }
    EXPECT_GT(gift.GetCurrentGift()->CommodityId, 13); // from now on any but the first
}

TEST_F(OfferTimesTest, PacksInNeedFollowEachOther) {
    PackOffer& offer = PackOffer::Hard();
    EXPECT_TRUE(offer.CanAutoPop());
    offer.MarkPopped();
    Wait(900);
    EXPECT_FALSE(offer.CanAutoPop());
    Wait(1);
    EXPECT_TRUE(offer.CanAutoPop());
    for (const int commodity : {48, 49, 50, 51, 48}) {
        EXPECT_EQ(offer.GetPack().CommodityId, commodity);
        offer.Advance();
    }
    Store::Get().SetInt("qv_hard_lv_pack_index_", 60);
    EXPECT_EQ(offer.GetPack().CommodityId, 51);
}

TEST_F(OfferTimesTest, ThePiggyBankKeepsItsCoinsForAWeek) {
    bank.AddCoins(15); // there is none yet
    bank.TryOpen();
    EXPECT_EQ(bank.GetSavedCoins(), 0);
    EXPECT_FALSE(bank.CanBuy());
    bank.AddCoins(500);
    EXPECT_TRUE(bank.CanBuy());
    bank.AddCoins(500);
    EXPECT_EQ(bank.GetSavedCoins(), 800);
    EXPECT_TRUE(bank.IsFull());
    Wait(7 * 24 * hour);
    bank.CheckExpiry();
    bank.TryOpen();
    EXPECT_EQ(bank.GetSavedCoins(), 0);
    EXPECT_EQ(bank.GetRemainingSeconds(), 7 * 24 * hour);

    for (int claims = 0; claims < 18; ++claims) {
        EXPECT_EQ(bank.GetLevelIndex(), claims);
        bank.AddCoins(2000);
        const int coins = player.Gold, capacity = bank.GetCurrentLevel().Capacity;
        PurchaseGrant::Grant(19);
        EXPECT_EQ(player.Gold, coins + capacity);
    }
    EXPECT_EQ(bank.GetLevelIndex(), 12); // the last six come again

    const int coins = player.Gold;
    PurchaseGrant::Grant(19); // was paid for last week
    EXPECT_EQ(player.Gold, coins + 500);
}
