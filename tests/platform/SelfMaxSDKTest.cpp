// Adverts come when they may, and a reward only for a video that was watched.
#include "game/app/native/NativeBridge.h"
#include "game/app/native/SelfMaxSDK.h"
#include "game/platform/GameInterfaceManager.h"
#include "tests/app/AppTest.h"

namespace {

class SelfMaxSDKTest : public AppTest {
protected:
    void Start() {
        adverts.InitSdk();
        Run(0.1f);
    }
    void WatchVideo() {
        GameInterfaceManager::GetInstance().PlayVideo(VideoRewardKind::failFreeProp, "gameover");
        Run(0.1f);
    }

    SelfMaxSDK& adverts = SelfMaxSDK::GetInstance();
    int interstitials = 0, rewards = 0;
    const Handler<void()> counter{onInterstitialShown, [this] { ++interstitials; }};
    const Handler<void(VideoRewardKind)> window{
        onVideoWatched, [this](VideoRewardKind kind) { rewards += kind == VideoRewardKind::failFreeProp; }};
};

// Reports only what the test says, and counts how often something is loaded.
class SilentAdverts : public AdvertSdk {
public:
    void Start(std::string_view, std::function<void()> onInitialized,
               std::function<void(const AdvertReport&)> onReport) override {
        report = std::move(onReport);
        onInitialized();
    }
    void Load(AdvertFormat format, std::string_view) override { loads += format == AdvertFormat::interstitial; }
    bool IsReady(AdvertFormat) const override { return isReady; }
    void Show(AdvertFormat) override {}

    std::function<void(const AdvertReport&)> report;
    bool isReady = false;
    int loads = 0;
};

} // namespace

TEST_F(SelfMaxSDKTest, ShowsEverySecondInterstitialFromLevel15On) {
    Start();
    EXPECT_EQ(NativeBridge::SdkReady, 1);
    const auto ask = [&](int times) {
        while (times--) {
            NativeBridge::ShowInterstitialOnFail();
            Run(0.1f);
        }
        return std::exchange(interstitials, 0);
    };
    Reach(13);
    EXPECT_EQ(ask(4), 0);
    Reach(14);
    EXPECT_EQ(ask(5), 2);
    player.RemoveAds = 1;
    EXPECT_EQ(ask(4), 0);
}

TEST_F(SelfMaxSDKTest, RewardsOnlyAVideoWatchedToItsEnd) {
    WatchVideo(); // before the start there is none
    EXPECT_EQ(rewards, 0);
    Start();
    WatchVideo();
    EXPECT_EQ(rewards, 1);
    answers.video = LocalChoice::no;
    WatchVideo();
    answers.advertsDisplay = false;
    WatchVideo();
    EXPECT_EQ(rewards, 1);
    EXPECT_TRUE(NativeBridge::IsRewardedVideoReady("gameover")); // the next one is loaded
}

TEST_F(SelfMaxSDKTest, RewardsAVideoOnceHoweverItIsReported) {
    using enum AdvertEvent;
    SilentAdverts silent;
    silent.isReady = true;
    AdvertSdk::Use(&silent);
    Start();
    for (const std::vector<AdvertEvent>& reports : std::vector<std::vector<AdvertEvent>>{
             {displayed, rewardReceived, hidden},
             {displayed, hidden, rewardReceived},
             {displayed, rewardReceived, rewardReceived, hidden, hidden, rewardReceived}}) {
        WatchVideo();
        for (const AdvertEvent event : reports) silent.report({AdvertFormat::rewarded, event});
        EXPECT_EQ(std::exchange(rewards, 0), 1);
    }
}

TEST_F(SelfMaxSDKTest, TriesAgainLessAndLessOften) {
    SilentAdverts empty;
    AdvertSdk::Use(&empty);
    adverts.InitSdk();
    for (const int seconds : {2, 4, 8, 16, 32, 64, 64}) {
        const int loads = empty.loads;
        empty.report({AdvertFormat::interstitial, AdvertEvent::loadFailed});
        Run(float(seconds) - 0.1f);
        EXPECT_EQ(empty.loads, loads) << seconds;
        Run(0.1f);
        EXPECT_EQ(empty.loads, loads + 1) << seconds;
    }
    empty.report({AdvertFormat::interstitial, AdvertEvent::loaded});
    empty.report({AdvertFormat::interstitial, AdvertEvent::loadFailed});
    const int loads = empty.loads;
    Run(2);
    EXPECT_EQ(empty.loads, loads + 1);
}
