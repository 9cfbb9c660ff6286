// A prize is paid once, and whoever waits for the window goes on once, whatever becomes of the video.
#include "game/events/ClaimWindow.h"

#include "game/platform/GameInterfaceManager.h"
#include "tests/app/WindowTest.h"

namespace {

class FairWindow : public ClaimWindow {
    bool CanClaim() const override { return true; }
    Prize Claim() override {
        const Prize prize{.Coins = 50, .HammerNum = 1};
        GrantPrize(prize);
        return prize;
    }
};
COMPONENT(FairWindow);

struct ClaimWindowTest : WindowTest {
    ClaimWindowTest() {
        Template::LoadAll("tests/events");
        PanelHelper::Open("FairWindow", [this](Object& opened) {
            window = opened.Get<FairWindow>();
            window->SetCallbacks({}, {&panels, [this] { ++ends; }});
        });
        player.Gold = 0;
        StartAdverts();
    }
    ~ClaimWindowTest() override { Template::GetAll().erase("FairWindow"); }

    void Claim() {
        Tap(Get("FairWindow"), "Claim");
        Run(2.6f); // all buttons of the offer are there
    }
    bool IsShown(const char* name) const { return PanelHelper::IsShown(name); }

    Ref<FairWindow> window;
    int ends = 0;
};

} // namespace

TEST_F(ClaimWindowTest, AVideoBringsTwentyCoinsMore) {
    Claim();
    Tap(Get("FairWindow"), "Free coins");
    Run(0.5f);
    GameInterfaceManager::GetInstance().Receive("PlayVideoComplete"); // once more
    EXPECT_EQ(player.Gold, 70);
    EXPECT_TRUE(Says(Get("MultiItemGetWindow"), "*70"));
    EXPECT_FALSE(IsShown("FairWindow"));
    EXPECT_EQ(ends, 0);
}

TEST_F(ClaimWindowTest, WithoutOneThePrizeStays) {
    Claim();
    answers.video = LocalChoice::no;
    Tap(Get("FairWindow"), "Free coins");
    Run(0.5f);
    EXPECT_TRUE(IsShown("FairWindow"));
    Tap(Get("FairWindow"), "No, thanks");
    EXPECT_EQ(player.Gold, 50);
    Run(3);
    EXPECT_FALSE(IsShown("FairWindow"));
    EXPECT_EQ(ends, 1);
}

TEST_F(ClaimWindowTest, AVideoThatEndsWithoutItsWindowStillPays) {
    Claim();
    Tap(Get("FairWindow"), "Free coins");
    Get("FairWindow").Destroy();
    Run(2);
    EXPECT_EQ(player.Gold, 70);
}
