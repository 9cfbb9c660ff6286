// What the platform is told, and what the game makes of its answers.
#include "game/app/native/NativeBridge.h"
#include "game/app/player/SummerDayActivityManager.h"
#include "game/platform/GameInterfaceManager.h"
#include "tests/app/AppTest.h"
#include "tests/platform/RecordingPlugin.h"

#include <nlohmann/json.hpp>

namespace {

class NativeBridgeTest : public AppTest {
protected:
    NativeBridgeTest()
        : AppTest({{"deviceId", "phone-1"},
                   {"country", "US"},
                   {"parameters", {{"table", {1, 2}}, {"area/table~1", "x"}}},
                   {"socialUser", {{"id", "123"}, {"name", "Ann"}}}}) {}

    GameInterfaceManager& game = GameInterfaceManager::GetInstance();
};

} // namespace

TEST_F(NativeBridgeTest, AsksThePlatform) {
    EXPECT_EQ(NativeBridge::GetUniqueId(), "phone-1");
    EXPECT_EQ(NativeBridge::GetOnlineParam("table"), "[1,2]");
    EXPECT_EQ(NativeBridge::GetOnlineParam("area/table~1"), "x");
    EXPECT_EQ(NativeBridge::GetOnlineParam("other"), "");
    EXPECT_TRUE(SummerDayActivityManager::IsUsaPlayer());

    // Without one there are no answers, but what was once known stays.
    Plugin::Use(nullptr);
    EXPECT_EQ(NativeBridge::GetUniqueId(), "phone-1");
    EXPECT_TRUE(SummerDayActivityManager::IsUsaPlayer());
    EXPECT_EQ(NativeBridge::GetCountry(), "");
    EXPECT_FALSE(NativeBridge::HasLoginFacebook());
    Store::Get().SetString("UserUniqueID", "short");
    EXPECT_EQ(NativeBridge::GetUniqueId(), "");
}

TEST_F(NativeBridgeTest, SendsWhatTheGameSays) {
    RecordingPlugin plugin;
    NativeBridge::SetPolicyResult("it is true");
    NativeBridge::SetPolicyResult("True");
    NativeBridge::RunGameStart(12, 1);
    NativeBridge::SetAdjustEventOnce("first_launch", "sent");
    NativeBridge::SetAdjustEventOnce("first_launch", "sent");
    EXPECT_EQ(plugin.TakeCalls(), (std::vector<std::string>{"SetPolicyResult 1", "SetPolicyResult 0",
                                                            "RunGameStart 12 1 100", "SetAdjustEvent first_launch"}));
}

TEST_F(NativeBridgeTest, LogsInAndOut) {
    NativeBridge::FacebookLogin();
    Run(0.1f);
    EXPECT_EQ(game.GetFacebookId(), "123");
    EXPECT_EQ(game.GetFacebookName(), "Ann");
    NativeBridge::FacebookLogOut();
    EXPECT_FALSE(NativeBridge::HasLoginFacebook());

    Store::Get().SetString(LocalPlugin::UserKey, "77|"); // has no name
    NativeBridge::FacebookLogin();
    Run(0.1f);
    EXPECT_EQ(game.GetFacebookId(), "77");
    EXPECT_EQ(game.GetFacebookName(), "");
}

TEST_F(NativeBridgeTest, RaisesCoinsAndBoostersByWholeNumbersOnly) {
    for (const char* coins : {"", "lots", "99", "12.5"}) game.Receive("UpdateCoins", coins);
    EXPECT_EQ(player.Gold, 100);
    game.Receive("UpdateCoins", "101");
    EXPECT_EQ(player.Gold, 101);

    for (const char* counts : {"", "{1,2,3,4,5}", "{9,9,9,9,9,x}"}) game.Receive("UpdatePropsCount", counts);
    EXPECT_EQ(player.HammerNum, 1);
    game.Receive("UpdatePropsCount", "{0,5,0,3,0,0}");
    EXPECT_EQ(player.RandomPosRocket, 1);
    EXPECT_EQ(player.RandomPosBomb, 5);
    EXPECT_EQ(player.HammerNum, 3);
    game.Receive("NoSuchMethod", "");
}
