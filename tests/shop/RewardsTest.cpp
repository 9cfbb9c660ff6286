// Whoever shows a reward goes on once it was seen and its coins have landed, and never twice.
#include "engine/host/Host.h"
#include "game/app/store/Commodities.h"
#include "game/platform/GameInterfaceManager.h"
#include "game/shop/PurchaseGrant.h"
#include "game/shop/rewards/PropCollectWindow.h"
#include "game/shop/rewards/ShowRewards.h"
#include "tests/app/WindowTest.h"

#include <fstream>

namespace {

class RewardsTest : public WindowTest {
protected:
    RewardsTest() { panels.GetObject().SetSize({720, 1280}); }
    void OpenHome() { // a screen that is nothing but its counter
        const std::filesystem::path folder = Host::GetInstance().GetDataFolder();
        std::ofstream(folder / "MainWindow.xml") << "<BaseWindow><TopBarWidget/></BaseWindow>";
        Template::LoadAll(folder);
        PanelHelper::Open("MainWindow");
    }

    void TapGround(const std::string& window) {
        Get(window);
        world.Tap(world.GetRoot().ToCanvas({0, -300}));
        world.Tick();
    }
    Callback<> Count() {
        return {&panels, [this] { ++ends; }};
    }

    int ends = 0;
};

const RewardItem coins{0, PrizeType::gold, 60, "coins_3", "60"},
    hammer{0, PrizeType::prop_hammer, 2, "tool_hammer", "2"};

} // namespace

TEST_F(RewardsTest, APopupEndsOnceAndMayFollowItself) {
    ShowRewards({hammer, coins}, {&panels, [&] { ShowRewards({hammer}, Count()); }});
    TapGround("MultiItemGetWindow"); // a double tap on what led here
    Run(1);
    TapGround("MultiItemGetWindow");
    Run(1);
    EXPECT_TRUE(PanelHelper::IsShown("MultiItemGetWindow"));
    EXPECT_EQ(ends, 0);
    TapGround("MultiItemGetWindow");
    TapGround("MultiItemGetWindow");
    Run(0.1f);
    EXPECT_EQ(ends, 1);
    EXPECT_FALSE(PanelHelper::IsShown("MultiItemGetWindow"));
}

TEST_F(RewardsTest, ADoubleTapRefusesNoVideo) {
    StartAdverts();
    Object& window = Open("SevenDayPrizeWindow");
    Run(2);
    for (int tap = 0; tap < 2; ++tap) {
        world.Tap(world.GetRoot().ToCanvas({0, -358})); // "Claim", and then "No, thanks"
        Run(0.25f);
    }
    EXPECT_TRUE(Says(window, "Double"));
}

// The store may deliver at any time.
TEST_F(RewardsTest, ASecondDeliveryLeavesNobodyWaiting) {
    std::string calls;
    const auto note = [&](const char* name) { return Callback<>{&panels, [&calls, name] { calls += name; }}; };
    ShowRewards({hammer}, note("first "));
    Run(1);
    ShowRewards({coins, hammer}, note("second "));
    Run(1);
    std::string counts;
    for (const Text* text : Get("MultiItemGetWindow").GetAll<Text>())
        if (text->GetObject().IsShown() && text->text.starts_with("*")) counts += text->text;
    EXPECT_EQ(counts, "*2*60*2");
    TapGround("MultiItemGetWindow");
    EXPECT_EQ(calls, "first second ");

    ShowReward(coins, note("third "));
    Run(1);
    ShowReward(hammer, note("fourth "));
    Run(1);
    TapGround("MultiItemGetWindow");
    Run(0.7f); // until it has been seen
    TapGround("ItemGetWindow");
    EXPECT_EQ(calls, "first second fourth third ");
}

TEST_F(RewardsTest, CoinsFlyToTheCounterWhereThereIsOne) {
    ShowReward(coins, Count());
    Run(1);
    TapGround("ItemGetWindow");
    EXPECT_EQ(ends, 1);

    OpenHome();
    const Text& counter = *Get("MainWindow").GetAll<Text>().back();
    int steps = 0;
    const auto watch = [&](float seconds) {
        for (std::int64_t ticks = World::ToTicks(seconds); ticks > 0; --ticks) {
            const std::string before = counter.text;
            world.Tick();
            steps += counter.text != before;
        }
    };
    ShowRewards({coins, hammer}, Count());
    player.Gold += 1000;
    Run(1);
    TapGround("MultiItemGetWindow");
    watch(1.05f);
    FlyCoins({}, 12, Count()); // twelve coins each: the last of the first start after 1.1 s
    EXPECT_EQ(ends, 1);
    watch(0.9f);
    EXPECT_EQ(ends, 2);
    watch(1.1f);
    EXPECT_EQ(ends, 3);
    EXPECT_EQ(steps, 24) << "the counter counts each coin";
    EXPECT_EQ(counter.text, std::to_string(player.Gold));
    EXPECT_EQ(PropCollectWindow::GetCoinsInFlight(), 0);
    EXPECT_EQ(Get("PropCollectWindow").GetChildren().size(), 1u); // no coin is left
}

TEST_F(RewardsTest, WhoFollowsOurPageGetsHisPrizeAlsoWhenItsWindowIsClosed) {
    Open("FaceBookPrizeWindow");
    PanelHelper::Close("FaceBookPrizeWindow");
    for (int report = 0; report < 2; ++report) GameInterfaceManager::GetInstance().Receive("FaceBookPrize_CallBack");
    EXPECT_TRUE(PanelHelper::IsShown("MultiItemGetWindow"));
    EXPECT_EQ(player.RandomPosBomb, 3);
}

TEST_F(RewardsTest, WithoutAScreenNobodyWaits) {
    panels.GetObject().Destroy();
    world.Tick();
    Object& other = world.GetRoot().AddChild("other");
    const Callback<> done{&other, [this] { ++ends; }};
    ShowRewards({coins}, done);
    ShowReward(coins, done);
    FlyCoins({}, 5, done);
    EXPECT_EQ(ends, 3);
}

TEST_F(RewardsTest, ThanksForAPurchaseWaitForAScreen) {
    panels.GetObject().Destroy();
    world.Tick();
    PurchaseGrant::Grant(Commodities::RemoveAds); // was paid for before the last end
    PurchaseGrant::Grant(Commodities::MonthSign);
    world.GetRoot().AddChild("next").Add<PanelHelper>();
    Run(1);
    EXPECT_EQ(TakeUnseenRewards().size(), 2u) << "home shows them before anything opens there";
}
