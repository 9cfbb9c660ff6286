// Backgrounds cover every screen, and cameras keep their shape on tall ones.
#include "engine/picture/Camera.h"
#include "engine/picture/Pictures.h"
#include "engine/scene/Template.h"
#include "engine/scene/World.h"
#include "game/app/levels/CurrentLevel.h"
#include "game/app/screen/BGImageSize.h"
#include "game/app/screen/SafeAreaManager.h"
#include "game/app/widgets/Tint.h"

#include <gtest/gtest.h>

// Each test builds a small world by hand, sets a canvas size, covered edges or a current level,
// and reads what the components make of it. Covered edges, level and dresses are kept outside the
// world, so a test that sets them puts them back at its end, or the next would start with them.
// Canvas and dress changes are picked up by a tick, a change of level by RefreshSprite.
TEST(Screen, FitsWhatItShows) {
    World world;
    Object& scene = world.GetRoot().AddChild("scene");
    scene.SetAnchors({0, 0}, {1, 1});
    const BGImageSize& background = scene.AddChild("background").Add<BGImageSize>();
    Object& camera = scene.AddChild("camera");
    const Camera& seen = camera.Add<Camera>();
    GetComponentTypes().at("CameraViewPort")(camera);

    // At 720 by 1280 everything fits as it is. A width of 1080 asks for 1080 / 720 = 1.5, a height
    // of 1600 for 1600 / 1280 = 1.25. On that tall screen the camera keeps 1280 of 1600, so 160,
    // or 0.1 of the height, stays free at either end.
    const struct {
        Vec2 screen;
        float scale, viewBottom;
    } cases[] = {{{720, 1280}, 1, 0}, {{1080, 1280}, 1.5f, 0}, {{720, 1600}, 1.25f, 0.1f}};
    for (const auto& [screen, scale, viewBottom] : cases) {
        world.SetCanvasSize(screen);
        world.Tick();
        EXPECT_FLOAT_EQ(background.GetObject().scale.x, scale);
        EXPECT_NEAR(seen.GetViewport().min.y, viewBottom, 1e-5f);
        EXPECT_NEAR(seen.GetViewport().max.y, 1 - viewBottom, 1e-5f);
    }
}

TEST(Screen, NothingHangsBelowTheNotch) {
    World world;
    world.SetCanvasSize({720, 1280});
    SafeAreaManager::SetCovered(100, 40);
    // The area stays inactive until its children are placed and SafeArea is attached, so that the
    // component starts on the finished layout.
    Object& area = world.GetRoot().AddChild("area", false);
    area.SetAnchors({0, 0}, {1, 1});
    area.SetEdges({});
    Object &top = area.AddChild("top"), &bottom = area.AddChild("bottom");
    top.SetAnchors({0.5f, 1}, {0.5f, 1});
    bottom.SetAnchors({0.5f, 0}, {0.5f, 0});
    top.SetAnchoredPosition({0, -56});
    bottom.SetAnchoredPosition({0, 150});
    GetComponentTypes().at("SafeArea")(area);
    area.SetActive(true);
    // The children move by less than the 100 and 40 that are covered: the top one from 1224 down
    // to 1160, the bottom one from 150 up to 169.6.
    EXPECT_FLOAT_EQ(top.ToCanvas().y, 1280 - 56 - 64);
    EXPECT_FLOAT_EQ(bottom.ToCanvas().y, 150 + 19.6f);
    SafeAreaManager::SetCovered(0, 0);
}

TEST(Screen, TimeLimitedLevelsAreDark) {
    World world;
    BGImageSize& background = world.GetRoot().AddChild("background").Add<BGImageSize>();
    LevelInfo level;
    CurrentLevel::mLevelInfo = &level;
    level.mKind = LevelKind::time_limited_level;
    background.RefreshSprite();
    CommonHelper::TintHierarchy(&background.GetObject(), {}); // as at the end of a lesson
    // An alpha of 0 hides the picture, and a tint over the whole hierarchy must not bring it back.
    EXPECT_EQ(background.color.a, 0);
    level.mKind = LevelKind::normal;
    background.RefreshSprite();
    EXPECT_EQ(background.color, Color());
    EXPECT_EQ(background.overridePicture, "");
    CurrentLevel::mLevelInfo = nullptr;
}

TEST(Screen, TheBoardLiesInTheLandscapeOfItsLevel) {
    World world;
    BGImageSize& background = world.GetRoot().AddChild("background").Add<BGImageSize>();
    background.picture = "game_bg";
    LevelInfo level;
    CurrentLevel::mLevelInfo = &level;
    const auto getGround = [&](int index, const char* series) {
        level.mIndex = index, level.mSeries = series;
        background.RefreshSprite();
        return background.overridePicture;
    };
    EXPECT_EQ(getGround(0, ""), "");
    EXPECT_EQ(getGround(8, ""), "game_bg_river");
    EXPECT_EQ(getGround(8, "SummerDayCopyManager"), "");
    // This brings the river back, so that the new dress has something to take away. No
    // RefreshSprite follows: the tick alone must do it.
    getGround(8, "");
    Pictures::GetInstance().SetDresses({"christmas"});
    world.Tick();
    EXPECT_EQ(background.overridePicture, "");
    Pictures::GetInstance().SetDresses({});
    CurrentLevel::mLevelInfo = nullptr;
}

TEST(Screen, AnOldSceneThatGoesLateLeavesTheNewOneAlone) {
    World world;
    Object& old = world.GetRoot().AddChild("old");
    old.Add<BGImageSize>();
    BGImageSize& next = world.GetRoot().AddChild("next").Add<BGImageSize>();
    old.Destroy();
    world.Tick();
    // The newer background has taken over as the instance, so the end of the old one must not
    // clear it.
    EXPECT_EQ(BGImageSize::GetInstance(), &next);
    next.GetObject().Destroy();
    EXPECT_EQ(BGImageSize::GetInstance(), nullptr);
}
