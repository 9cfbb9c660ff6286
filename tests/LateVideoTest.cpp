// A watched video pays also when the player has tapped something else before it came, gone on to a level, or ended the
// game on the advert's last picture.
#include "game/minigames/SmallGameManager.h"
#include "game/platform/GameInterfaceManager.h"
#include "tests/GivenOnce.h"

namespace {

class LateVideoTest : public GivenOnce {
protected:
    void EndOnLastPicture() { // of a video that was asked for just now
        Run(0.7f);
        EXPECT_NE(Store::Get().GetString("GameInterfaceManager_EarnedVideos"), "");
        answers.delay = 0;
        Start(folder / "game");
    }
};

} // namespace

TEST_F(LateVideoTest, PaysWhateverThePlayerDoes) {
    const auto opensDraw = [this] {
        DatedEvent::Find("LuckDrawManager")->TryOpen();
        Opens("LuckDrawWindow")();
    };
    const struct {
        const char *window, *video, *other;
        Play prepare;
        const char* gets;
        const char* time = "2026-01-01 12:00:00";
    } rows[] = {
        {"TreasureChestWindow", "Once more", "Claim", OpensStarChest(), "120 coins, 1 1 1 tools, 1 1 3 boosters"},
        {"SevenDayPrizeWindow", "Double", "No, thanks", All({OpensSignIn(), Taps("SevenDayPrizeWindow", "Claim")}),
         "120 coins"},
        {"EveryDayActivityWindow", "Free coins", "No, thanks",
         All({FulfilsTask(), Taps("EveryDayActivityWindow", "Claim")}), "195 coins"},
        {"GiftBox_Lv_Window", "Open!", "", Opens("GiftBox_Lv_Window"), "110 coins"},
        {"TurnTableWindow", "Free spin", "", Opens("TurnTableWindow"),
         "100 coins, 1 1 1 tools, 1 1 1 boosters, 10 lives"},
        {"LuckDrawWindow", "Free", "", opensDraw, "100 coins, 1 1 2 tools", "2021-07-03 12:00:00"},
        {"SmallGameWinWindow", "Double", "Claim",
         [this] {
             SmallGameManager::GetInstance().mCurrentId = 0;
             Opens("SmallGameWinWindow")();
         },
         "200 coins"},
    };
    for (const auto& row : rows)
        for (const std::string then : {"hidden", "gone", "ended"}) {
            SCOPED_TRACE(fmt::format("{}, {}", row.window, then));
            StartAnew(*DateTime::Parse(row.time));
            row.prepare();
            answers.delay = 0.5f;
            Tap(Get(row.window), row.video);
            if (*row.other) Tap(Get(row.window), row.other);
            else PanelHelper::Close(row.window);
            if (then == "gone") ChangeScene();
            if (then == "ended") EndOnLastPicture();
            GetLots() = Random(1);
            Run(5);
            answers.delay = 0;
            EXPECT_EQ(Describe("").substr(0, std::strlen(row.gets)), row.gets);
        }
}

TEST_F(LateVideoTest, DoublesYesterdaysSignInAndLeavesTodays) {
    for (const char* other : {"", "No, thanks"}) {
        SCOPED_TRACE(other);
        StartAnew(noon);
        All({OpensSignIn(), Taps("SevenDayPrizeWindow", "Claim")})();
        answers.delay = 0.5f;
        Tap(Get("SevenDayPrizeWindow"), "Double");
        if (*other) Tap(Get("SevenDayPrizeWindow"), other);
        Wait(DateTime::Day);
        EndOnLastPicture();
        EXPECT_EQ(Describe("").substr(0, 9), "120 coins");
        OpensSignIn()();
    }
}

// A reward for a level or window that has gone becomes something that can be kept.
TEST_F(LateVideoTest, PaysSomethingElseWhenItsLevelIsGone) {
    using enum VideoRewardKind;
    const struct {
        VideoRewardKind kind;
        const char* gets;
    } rows[] = {
        {levelPreviewFreeProp, "100 coins, 1 1 1 tools, 1 2 1 boosters"},
        {failFreeProp, "100 coins, 1 1 1 tools, 1 2 1 boosters"},
        {replayWatchAd, "100 coins, 1 1 1 tools, 1 2 1 boosters"},
        {fail_3_ads, "100 coins, 1 1 1 tools, 1 2 1 boosters"},
        {giftBoxInGame_Prop, "100 coins, 1 1 1 tools, 1 2 1 boosters"},
        {watchAdsToAddMoves, "200 coins"},
        {watchAdsToAddLive, "100 coins, 1 1 1 tools, 1 1 1 boosters, 6 lives"},
        {freeCoin_ShopUI, "110 coins"},
        {freeCoin_LvUI, "110 coins"},
    };
    for (const auto& row : rows) {
        SCOPED_TRACE(int(row.kind));
        StartAnew(noon);
        answers.delay = 0.5f;
        GameInterfaceManager::GetInstance().PlayVideo(row.kind, "");
        GameInterfaceManager::GetInstance().PlayVideo(eventCoins, ""); // a late tap, while the advert appears
        EndOnLastPicture();
        EXPECT_EQ(Describe("").substr(0, std::strlen(row.gets)), row.gets);
    }
}
