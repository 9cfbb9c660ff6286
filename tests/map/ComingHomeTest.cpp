// From the map's first tick to the moment when the player may tap: whatever flies or opens on the way, that moment comes.
#include "engine/Scenes.h"
#include "game/board/GamePlay.h"
#include "game/map/flight/StarCollectWindow.h"
#include "game/map/ranking/RankingWindow.h"
#include "tests/app/WindowTest.h"

class ComingHomeTest : public WindowTest {
protected:
    void ComeHome() {
        GamePlay::mLevelInfo = nullptr;
        GamePlay::mGameStatus = {};
        GamePlay::mGameStatus.mMapToLevel = 0;
        world.GetScenes().Load("MapScene");
        Run(3);
    }
    bool IsFree() { // home hears the back key
        PanelHelper::Close("ExitConfirmWindow");
        world.GetInput().Type({Key::Back, ""});
        world.Tick();
        return PanelHelper::IsShown("ExitConfirmWindow");
    }
};

TEST_F(ComingHomeTest, WaitsForAFlightAsLongAsItMayStillEnd) {
    const Entry news{"KeyActivityManager.HasUnshownProgress", [] { return true; }};
    Callback<> landed;
    const Entry flight{"KeyActivityCollectWindow.FlyKey", [&](Callback<> done) { landed = done; }};
    ComeHome();
    EXPECT_FALSE(IsFree());
    std::exchange(landed, {})();
    Run(1);
    EXPECT_TRUE(IsFree());

    ComeHome();
    EXPECT_FALSE(IsFree());
    landed = {}; // the flight is gone, and nobody will call
    Run(1);
    EXPECT_TRUE(IsFree());
}

TEST_F(ComingHomeTest, AnImpossibleNumberOfStarsEndsItsFlightAtOnce) {
    ComeHome();
    for (const int stars : {0, 4}) {
        bool isDone = false;
        Object& window = Open("StarCollectWindow");
        window.Get<StarCollectWindow>()->Setup(stars, {&window, [&] { isDone = true; }});
        Run(0.2f);
        EXPECT_TRUE(isDone) << stars;
        EXPECT_FALSE(PanelHelper::IsShown("StarCollectWindow")) << stars;
    }
}

TEST_F(ComingHomeTest, TheRankingStopsWaitingForAnAnswer) {
    Store::Get().SetInt("LocalPlugin_IsLoggedIn", 1);
    Object& window = Open("RankingWindow");
    const auto isWaiting = [&] {
        for (const Image* image : window.GetAll<Image>())
            if (image->picture == "spinner") return image->GetObject().IsShown();
        return false;
    };
    EXPECT_TRUE(isWaiting());
    Run(5.1f);
    EXPECT_FALSE(isWaiting());
}
