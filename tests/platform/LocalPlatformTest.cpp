// The panels that stand in for videos and the store do what their buttons say, and nothing below them hears a tap.
#include "engine/scene/Template.h"
#include "engine/text/Text.h"
#include "game/app/native/SelfMaxSDK.h"
#include "game/app/widgets/PointerListener.h"
#include "game/platform/GameInterfaceManager.h"
#include "tests/app/AppTest.h"

namespace {

class LocalPlatformTest : public AppTest {
protected:
    LocalPlatformTest() {
        Template::LoadAll("game");
        world.SetCanvasSize({720, 1280});
        answers.video = answers.purchase = LocalChoice::ask;
        SelfMaxSDK::GetInstance().InitSdk();
        Run(0.1f);
        below.SetSize({720, 1280});
        below.catchesTaps = true;
        OnClick(&below, {&below, [this] { ++tapsBelow; }});
    }

    void Tap(const std::string& label) {
        Run(0.7f);
        for (const Text* text : world.GetRoot().GetAll<Text>())
            if (text->text == label) world.Tap(text->GetObject().ToCanvas());
        Run(0.1f);
    }

    Object& below = world.GetRoot().AddChild("below");
    int tapsBelow = 0, rewards = 0;
    const Handler<void(VideoRewardKind)> window{
        onVideoWatched, [this](VideoRewardKind kind) { rewards += kind == VideoRewardKind::failFreeProp; }};
    GameInterfaceManager& game = GameInterfaceManager::GetInstance();
};

} // namespace

TEST_F(LocalPlatformTest, AVideoTakesThreeSeconds) {
    game.PlayVideo(VideoRewardKind::failFreeProp, "gameover");
    Tap("Video");
    Run(2.5f);
    EXPECT_EQ(rewards, 0);
    Run(1.5f); // a second of them is for the last picture
    EXPECT_EQ(rewards, 1);
    EXPECT_EQ(tapsBelow, 0);

    game.PlayVideo(VideoRewardKind::failFreeProp, "gameover");
    Run(0.7f);
    world.Tap({660, 1220}); // closed before its end
    Run(4);
    EXPECT_EQ(rewards, 1);
}

TEST_F(LocalPlatformTest, AVideoReportedTwicePaysOnce) {
    game.PlayVideo(VideoRewardKind::failFreeProp, "gameover");
    game.Receive("PlayVideoComplete", "true");
    game.Receive("PlayVideoComplete", "true");
    EXPECT_EQ(rewards, 1);
}

TEST_F(LocalPlatformTest, TheStoreAsksHowAPurchaseEnds) {
    for (const char* choice : {"Cancel", "Fail", "Buy"}) {
        EXPECT_EQ(player.UserTotalCash, 0);
        game.BuyCommodity(33);
        Tap(choice);
    }
    EXPECT_EQ(player.UserTotalCash, 0.99f);
    EXPECT_EQ(tapsBelow, 0);
    Tap("Buy");
    world.Tap({360, 640});
    Run(0.1f);
    EXPECT_EQ(tapsBelow, 1);
}
