// A chase from its start to the bag of coins, and one that comes too late.
#include "game/events/collect/thief/CatchThiefManager.h"

#include "game/platform/strategy/FeatureAndStrategyManager.h"
#include "game/shop/packs/ShopItemElement.h"
#include "game/shop/piggy/PiggyBankManager.h"
#include "tests/app/WindowTest.h"

struct CatchThiefTest : WindowTest {
    CatchThiefTest() {
        LoadManagers();
        Reach(100);
        Object& object = world.GetRoot().AddChild("strategies");
        FeatureAndStrategyManager& strategies = object.Add<FeatureAndStrategyManager>();
        object.SetActive(true);
        for (int win = 0; win < 18; ++win) strategies.AddPassLevel(); // he comes to the keenest ones
        strategies.LoadTemplates();
        strategies.EvaluateStrategies();
    }
    CatchThiefManager& manager = CatchThiefManager::GetInstance();
};

TEST_F(CatchThiefTest, RunsOnOnceAndIsCaughtTenLevelsFurther) {
    manager.TryStart();
    EXPECT_EQ(manager.GetThiefTargetLevel(), 107);
    Reach(107);
    EXPECT_EQ(manager.GetThiefTargetLevel(), 110);
    EXPECT_TRUE(manager.ClaimCatchPrize().IsEmpty());
    Reach(110);
    player.Live = 5;
    EXPECT_EQ(manager.ClaimCatchPrize().Coins, 25);
    EXPECT_EQ(player.Live, 6);
    EXPECT_EQ(PiggyBankManager::GetInstance().GetThieves(), 1);
    Wait(19 * 60);
    EXPECT_FALSE(manager.CanStart());
    Wait(2 * 60);
    EXPECT_TRUE(manager.CanStart());
}

TEST_F(CatchThiefTest, IsGoneAfterHalfAnHourUnlessTheLastLevelWasWonInTime) {
    for (const int minutes : {29, 30}) {
        Reach(100);
        manager.TryStart();
        Wait(minutes * 60);
        Reach(110);
        manager.AddLevelWin();
        Wait(60 * 60); // until he comes home
        manager.CheckExpiry();
        EXPECT_EQ(manager.ClaimCatchPrize().IsEmpty(), minutes >= 30);
    }
}

TEST_F(CatchThiefTest, HisWindowListsTheLifeAfterTheCoins) {
    manager.TryStart();
    Reach(110);
    std::string rows;
    for (ShopItemElement* const place : Open("CatchThiefEndWindow").GetAll<ShopItemElement>()) {
        Object& row = place->GetObject();
        rows += row.GetAll<Image>()[0]->picture + row.GetAll<Text>()[0]->text + " ";
    }
    EXPECT_TRUE(rows.starts_with("coin×25 heart×1 ")) << rows;
}
