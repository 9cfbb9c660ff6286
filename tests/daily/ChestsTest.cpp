// A chest costs its stars once, whatever comes out of it, and also when a video opens another one.
#include "game/app/levels/TreasureChestManager.h"
#include "game/app/native/NativeBridge.h"
#include "game/daily/chests/ChestPrizes.h"
#include "game/daily/chests/PrizeCard.h"
#include "game/daily/chests/TreasureChestWindow.h"
#include "game/platform/local/LocalPlugin.h"
#include "game/platform/local/LocalServer.h"
#include "tests/app/WindowTest.h"

// Opens chests through their real window and follows the player's stars, lives and coins.
// OpenChest passes two callbacks that write into order, so a test can see that the window closes
// before the whole matter is finished. Its waits let the window appear and the chest open before
// the next button is tapped.
struct ChestsTest : WindowTest {
    ChestsTest() {
        StartAdverts();
        TreasureChestManager::GetInstance().Init();
    }

    void OpenChest(ChestKind kind) {
        ::OpenChest(kind, {&panels, [this] { order += "closed "; }}, {&panels, [this] { order += "finished"; }});
        Run(1.5f);
        TapOpen("Open!");
        Run(4);
    }
    void TapOpen(const char* label) { Tap(Get("TreasureChestWindow"), label); }

    std::string order;
};

TEST_F(ChestsTest, AStarChestCostsTwentyStarsOnce) {
    player.Live = 2;
    player.CollectStarNum = 23;
    OpenChest(ChestKind::starPrize);
    EXPECT_EQ(player.Live, 2); // a chest that isn't claimed can be opened again
    // The video grants the first chest, which brings five lives and takes the 20 stars, so 23
    // become 3. The claim that follows is for the second chest and leaves the stars alone.
    TapOpen("Once more");
    Run(6);
    EXPECT_EQ(player.Live, 7);
    EXPECT_EQ(player.CollectStarNum, 3);
    TapOpen("Claim"); // with seven lives, a booster instead
    Run(3);
    EXPECT_EQ(player.CollectStarNum, 3);
    EXPECT_EQ(player.Live, 7);
    EXPECT_GE(player.Gold, 110);
    EXPECT_EQ(order, "closed finished");
    EXPECT_FALSE(PanelHelper::IsShown("TreasureChestWindow"));
}

TEST_F(ChestsTest, AVideoThatComesLateLeavesTheNextChestAsItIs) {
    player.CollectStarNum = 43;
    OpenChest(ChestKind::starPrize);
    answers.delay = 2; // for the video, and for its last picture
    TapOpen("Once more");
    // The claim comes before the video has answered. With two delays of two seconds, the answer
    // arrives about four seconds later, after the three seconds below and while the next chest is
    // opening. Two chests cost 40 of the 43 stars, whatever the late answer does.
    TapOpen("Claim");
    Run(3);
    OpenChest(ChestKind::starPrize);
    TapOpen("Claim");
    Run(3);
    EXPECT_EQ(player.CollectStarNum, 3);
}

TEST_F(ChestsTest, ANewPhoneDoesntGetTheStarsOfAnOpenedChest) {
    LocalServer server;
    Store::Get().SetString(LocalPlugin::UserKey, "123|Ann");
    // The login comes before the stars change, so the 3 found on the server shows that the
    // spending was sent there too.
    NativeBridge::FacebookLogin();
    Run(2);
    player.CollectStarNum = 23;
    OpenChest(ChestKind::starPrize);
    TapOpen("Claim");
    Run(3);
    EXPECT_EQ(server.data["players"]["123"]["StarNumber"], 3);
}

TEST_F(ChestsTest, AChestOnTheMapLeadsToTheNextOne) {
    OpenChest(ChestKind::progressPrize);
    Run(0.5f);
    // Three cards lie evenly around the middle. The next roll holds two prizes, as the unlimited
    // lives belong to the first chest alone.
    std::vector<int> places;
    for (const PrizeCard* card : Get("TreasureChestWindow").GetAll<PrizeCard>())
        places.push_back(int(card->GetObject().position.x));
    EXPECT_EQ(places, (std::vector{-225, 0, 225}));
    TapOpen("Claim");
    Run(3);
    EXPECT_EQ(player.ProgressPrizeLevel, 9);
    EXPECT_TRUE(players.HasInfiniteLives()); // only in the first one
    EXPECT_EQ(RollProgressPrize().size(), 2u);
}
