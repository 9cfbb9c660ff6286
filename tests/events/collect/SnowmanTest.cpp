// What becomes of the snowman outside his own window, in the real scene: his place on the map, the snow, and the foot of a
// won level.
#include "engine/picture/Image.h"
#include "engine/scene/Scenes.h"
#include "game/app/levels/CurrentLevel.h"
#include "game/app/windows/EventWindow.h"
#include "game/board/GameStatus.h"
#include "game/events/collect/snowman/SnowManWidget.h"
#include "game/events/collect/snowman/SnowmanManager.h"
#include "game/map/home/FatherDayWidget.h"
#include "tests/app/OpenEvent.h"
#include "tests/app/WindowTest.h"

namespace {

struct SnowmanTest : WindowTest {
    SnowmanTest() {
        world.SetCanvasSize({720, 1280});
        snowman.GetRow().unlockLevel = 0;
        SetTime("2020-12-22 12:00:00");
        snowman.TryOpen();
        CurrentLevel::mLevelInfo = nullptr;
        GameStatus::sCurrent = {};
    }

    void BuildUpTo(int stage) {
        while (snowman.GetStage() < stage) {
            snowman.SetStageProgress(snowman.GetStageTarget());
            snowman.ClaimStagePrize();
        }
    }
    static bool IsOnMap() {
        const SnowManWidget* const marker = SnowManWidget::GetInstance();
        return marker && marker->GetObject().GetAll<SnowmanFigure>()[0]->GetObject().IsShown();
    }
    static Object& GetFigure(Object& window) { return window.GetAll<SnowmanFigure>()[0]->GetObject(); }

    SnowmanManager& snowman = SnowmanManager::GetInstance();
};

} // namespace

TEST_F(SnowmanTest, JumpsOntoTheMapWithHisLastPieceAndStaysThere) {
    BuildUpTo(9);
    snowman.SetStageProgress(35);
    world.GetScenes().Load("MapScene");
    Run(3);
    Object& window = Get("SnowmanActivityWindow"); // it has opened by itself
    EXPECT_FALSE(IsOnMap());
    Tap(window, "Claim");
    Run(1);
    world.Tap({360, 300}); // the prize was seen
    Run(3);
    SnowManWidget::GetInstance()->Refresh(); // as when his place comes into view only after a quick claim
    Tap(window, "Continue");
    Run(0.5f);
    EXPECT_GT(GetFigure(window).ToCanvas().y, 700) << "he is in the air";
    EXPECT_FALSE(IsOnMap()) << "there are two of him";
    Run(0.48f);
    const Vec2 landing = GetFigure(window).ToCanvas();
    Run(0.1f);
    EXPECT_FALSE(window.IsActive());
    ASSERT_TRUE(IsOnMap());
    EXPECT_LT((SnowManWidget::GetInstance()->GetObject().ToCanvas() - landing).Length(), 60);

    // Nothing is left to play for, and he doesn't jump again.
    int plays = 0, ends = 0;
    EventWindow::Open("SnowmanActivityWindow", {&window, [&] { ++plays; }}, {&window, [&] { ++ends; }});
    Tap(window, "Continue");
    EXPECT_EQ(std::pair(plays, ends), std::pair(0, 1));

    LoadManagers(); // the next start of the game
    world.GetScenes().Load("MapScene");
    Run(3);
    EXPECT_FALSE(IsOnMap()) << "the player is elsewhere";
    scrollToSnowman();
    Run(1);
    EXPECT_TRUE(IsOnMap());
}

TEST_F(SnowmanTest, SnowballsFlyToHisButtonAndCountWithoutOne) {
    const auto comeHome = [this] {
        snowman.AddLevelWin();
        world.GetScenes().Load("MapScene");
        world.Tick();
        for (const Image* icon : FatherDayWidget::GetInstance()->GetObject().GetAll<Image>())
            if (icon->picture == "snowman_3") icon->GetObject().GetParent()->SetActive(true); // for a winter's panel
        bool flies = false;
        for (int tick = 0; tick < 300; ++tick) {
            world.Tick();
            flies |= PanelHelper::IsShown("SnowBallCollectWindow");
        }
        EXPECT_FALSE(snowman.HasUnshownProgress());
        return flies;
    };
    EXPECT_FALSE(comeHome());
    OpenEvent("FatherDayPackManager"); // whose panel has his button
    EXPECT_TRUE(comeHome());
}

TEST_F(SnowmanTest, ShowsHowFarHeIsBesideAnOfferThatGoesWithTheAdverts) {
    BuildUpTo(9);
    Reach(21);
    Object& widget = Open("SnowmanProgressWidget");
    Run(0.8f);
    const Object* const panel = widget.GetChildren()[0]->GetChildren()[0].get();
    EXPECT_EQ(panel->position.y, 200);
    player.RemoveAds = 1;
    Run(1.3f);
    EXPECT_EQ(panel->position.y, 100);
}

TEST_F(SnowmanTest, OneFlakeAtATimeBeginsAgainAtTheTop) {
    Object& snow = Open("DropSnowWidget");
    std::map<const Object*, float> heights;
    int risen = 0;
    for (int tick = 0; tick < 60 * 60; ++tick) {
        world.Tick();
        for (const auto& flake : snow.GetChildren()) {
            float& height = heights.try_emplace(flake.get(), flake->position.y).first->second;
            risen += flake->position.y > height;
            height = flake->position.y;
        }
        EXPECT_LE(risen, tick / 120 + 1);
    }
    EXPECT_GT(risen, 20);
}
