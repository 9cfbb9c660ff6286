// What the shop offers to whom, and its purse.
#include "engine/scene/Template.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/store/Commodities.h"
#include "game/app/windows/BaseWindow.h"
#include "game/shop/PurchaseGrant.h"
#include "game/shop/TopBarWidget.h"
#include "game/shop/packs/CommodityPacks.h"
#include "game/shop/window/ShopElement.h"
#include "tests/app/WindowTest.h"

class ShopWindowTest : public WindowTest {
protected:
    int Count(const std::string& label) {
        int count = 0;
        for (const Text* const text : shop.GetAll<Text>()) count += text->text == label && text->GetObject().IsShown();
        return count;
    }
    std::string GetPurse() { return shop.GetAll<TopBarWidget>().front()->GetObject().GetAll<Text>().back()->text; }

    Object& shop = Open("ShopWindow");
};

TEST_F(ShopWindowTest, OffersNothingThatThePlayerHas) {
    EXPECT_EQ(Count("First treat"), 1);
    EXPECT_EQ(Count("USD 0.99"), 2); // no adverts, and two hours of lives
    for (const int commodity : {Commodities::RemoveAds, Commodities::Bundles}) PurchaseGrant::Grant(commodity);
    Run(0.3f);
    EXPECT_EQ(Count("First treat"), 0);
    EXPECT_EQ(Count("USD 0.99"), 1);
    PurchaseGrant::Grant(Commodities::CoinPacks + 5); // with lives for ever
    Run(0.3f);
    EXPECT_EQ(Count("USD 0.99"), 0);
}

// Many come here in the middle of something else.
TEST_F(ShopWindowTest, LetsWhoeverWaitsGoOnSoonerThanOtherWindows) {
    std::string calls;
    shop.Get<BaseWindow>()->SetOnClosed({&panels, [&] { calls += shop.IsActive() ? "open " : "closed "; }});
    Run(0.5f);
    TapClose(shop);
    Run(0.08f);
    EXPECT_EQ(calls, "");
    Run(0.04f);
    EXPECT_EQ(calls, "closed ");
}

TEST_F(ShopWindowTest, NobodyIsSoldAHundredYears) {
    Object& offer = *Template::Get("PackContents")->Make(shop);
    offer.SetActive(true);
    offer.Get<ShopElement>()->SetPack(*CommodityPacks::Find(CommodityPacks::Gift, Commodities::GiftBundles + 5));
    EXPECT_EQ(Count("18000"), 1);
    EXPECT_EQ(Count("~"), 3); // also two packs of the shop
}

TEST_F(ShopWindowTest, CoinsWaitInFrontOfThePurseWhileTheyAreShown) {
    Run(1);
    Open("MultiItemGetWindow");
    player.Gold += 50;
    Run(2);
    EXPECT_EQ(GetPurse(), "100");
    PanelHelper::Close("MultiItemGetWindow");
    Run(1.1f);
    EXPECT_EQ(GetPurse(), "150");
    Open("RefreshUserDataWindow");
    player.Gold = 5000;
    Run(1.1f);
    EXPECT_EQ(GetPurse(), "5000") << "who logs in on a new phone finds his coins when the curtain opens";
}
