// What a season's window offers, to whom, and what comes after the purchase.
#include "game/events/series/packs/HolidayPacks.h"

#include "game/app/store/Commodities.h"
#include "game/app/windows/BaseWindow.h"
#include "tests/app/WindowTest.h"

struct PackWindowsTest : WindowTest {
    PackWindowsTest() {
        answers.purchase = LocalChoice::yes;
        player.Gold = 0;
        panels.GetObject().SetSize({720, 1280});
    }

    static CommodityPack Pack(int commodity) { return {.CommodityId = commodity, .Coins = 1000}; }
    void Buy(Object& window, const std::string& price) {
        Run(0.5f);
        Tap(window, price);
        Run(1);
    }
};

TEST_F(PackWindowsTest, TheSummerIsSoldUnderOtherNumbersInTheUs) {
    Store::Get().SetInt("KeyIsUSA_SummerDayActivityManager", 1);
    Object& window = Open("IndependencePackWindow");
    Buy(window, "USD 1.99");
    EXPECT_EQ(player.Gold, 1000);
    EXPECT_TRUE(Says(window, "USD 9.99")); // the next larger one follows
    EXPECT_TRUE(Says(window, "-80%"));
}

TEST_F(PackWindowsTest, ChristmasHasThreePacksForEverybody) {
    HolidayPacks::christmas = {Pack(1), Pack(2), Pack(3), Pack(4)};
    for (const float paid : {0.f, 5.f}) {
        player.UserTotalCash = paid;
        Object& window = Open("ChristmasPackWindow");
        EXPECT_EQ(Says(window, "USD 1.99"), paid == 0);
        EXPECT_TRUE(Says(window, "USD 4.99") && Says(window, "USD 9.99"));
        EXPECT_EQ(Says(window, "USD 19.99"), paid > 0);
        window.SetActive(false);
    }
}

TEST_F(PackWindowsTest, HalloweenMakesRoomForWhatWasBought) {
    HolidayPacks::halloween = {Pack(Commodities::HalloweenPacks), Pack(Commodities::HalloweenPacks + 1)};
    int ends = 0;
    Object& window = Open("HallowPackWindow");
    window.Get<BaseWindow>()->SetOnClosed({&panels, [&] { ++ends; }});
    EXPECT_TRUE(Says(window, "$19.99"));
    Buy(window, "$1.99"); // what the store asks for it
    EXPECT_EQ(player.Gold, 1000);
    Run(1);
    EXPECT_FALSE(window.IsActive());
    EXPECT_EQ(ends, 0); // not before the player has seen it
    world.Tap(world.GetRoot().ToCanvas({0, -300}));
    Run(4);
    EXPECT_EQ(ends, 1);
}
