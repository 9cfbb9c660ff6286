// Which pack of a season a player is offered, and when.
#include "game/events/series/packs/SeasonPackManager.h"

#include "game/app/player/AppOpenCountManager.h"
#include "game/shop/PurchaseGrant.h"
#include "tests/app/AppTest.h"

struct SeasonPackManagerTest : AppTest {
    SeasonPackManager& easter = *FindEvent<SeasonPackManager>("FatherDayPackManager");
    SeasonPackManagerTest() { Reach(30); }

    bool OpensOn(const char* time) {
        SetTime(time);
        easter.CheckExpiry();
        easter.TryOpen();
        return easter.IsValid();
    }
};

TEST_F(SeasonPackManagerTest, OffersMoreToWhoHasPaidMore) {
    const std::pair<float, int> offers[] = {{0, 61}, {0.1f, 62}, {19.9f, 62}, {20, 63}};
    const SeasonPackManager& packs = *FindEvent<SeasonPackManager>("FatherDayPackManager");
    for (const auto& [paid, commodity] : offers) {
        player.UserTotalCash = paid;
        EXPECT_EQ(packs.GetPackForPlayer().CommodityId, commodity) << paid;
    }
    const int coins = player.Gold, wheels = player.FerrisWheelNum;
    PurchaseGrant::Grant(31); // the second pack of the summer, in its other look
    EXPECT_EQ(player.Gold, coins + 3000);
    EXPECT_EQ(player.FerrisWheelNum, wheels + 4);
}

TEST_F(SeasonPackManagerTest, OpensForItsDaysAndLeavesNewcomersAlone) {
    EXPECT_TRUE(OpensOn("2021-04-01 12:00:00"));
    EXPECT_FALSE(OpensOn("2021-04-12 12:00:00"));
    EXPECT_FALSE(OpensOn("2021-04-02 12:00:00"));

    Store::Get().OpenInMemory(); // somebody new
    SeasonPackManager& summer = *FindEvent<SeasonPackManager>("SummerDayPackManager");
    summer.GetRow().unlockLevel = 0;
    Reach(19);
    SetTime("2021-07-01 12:00:00");
    for (const bool isSecondStart : {false, true}) {
        AppOpenCountManager::GetInstance().Load();
        summer.TryOpen();
        EXPECT_EQ(summer.IsValid(), isSecondStart);
    }
}
