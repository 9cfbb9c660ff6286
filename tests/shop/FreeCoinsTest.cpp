// Who leaves the shop with an empty purse is offered a few coins, and isn't pestered.
#include "game/app/native/SelfMaxSDK.h"
#include "tests/app/WindowTest.h"

class FreeCoinsTest : public WindowTest {
protected:
    FreeCoinsTest() {
        SelfMaxSDK::GetInstance().InitSdk();
        Run(1);
    }
    bool IsOfferedAfterShop(int coins) {
        player.Gold = coins;
        TapClose(Open("ShopWindow"));
        Run(1);
        const bool isOffered = PanelHelper::IsShown("FreeCoinsWindow");
        PanelHelper::Close("FreeCoinsWindow");
        return isOffered;
    }
};

TEST_F(FreeCoinsTest, AreOfferedToThePoorOnceADay) {
    EXPECT_FALSE(IsOfferedAfterShop(0)); // that was in a level
    Open("MainWindow");
    EXPECT_FALSE(IsOfferedAfterShop(50));
    EXPECT_TRUE(IsOfferedAfterShop(49));
    EXPECT_FALSE(IsOfferedAfterShop(49));
    Wait(86400);
    EXPECT_TRUE(IsOfferedAfterShop(0));
}
