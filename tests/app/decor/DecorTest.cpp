// What moves by itself stays where it belongs, and stops when it is hidden.
#include "engine/picture/Image.h"
#include "engine/scene/Template.h"
#include "engine/scene/World.h"
#include "game/app/widgets/ToggleSwitch.h"

#include <gtest/gtest.h>
#include <unistd.h>

#include <fstream>

class DecorTest : public testing::Test {
protected:
    Object& Make(const std::string& xml) {
        const std::filesystem::path folder = testing::TempDir() + "decor" + std::to_string(getpid());
        std::filesystem::create_directories(folder);
        std::ofstream(folder / "Decor.xml") << xml;
        Template::LoadAll(folder);
        std::filesystem::remove_all(folder);
        Object* const made = Template::Get("Decor")->Make(world.GetRoot());
        made->SetActive(true);
        return *made;
    }
    ~DecorTest() override { Template::GetAll().erase("Decor"); }
    void Run(float seconds) {
        for (auto ticks = World::ToTicks(seconds); ticks--;) world.Tick();
    }

    World world;
};

TEST_F(DecorTest, CloudsComeInAgainFromTheRight) {
    Object& cloud = Make("<CloudMove mMin_X='-10' mMax_X='10' position='10 3'/>");
    Run(19.9f);
    EXPECT_LT(cloud.position.x, -9);
    Run(0.3f);
    EXPECT_GT(cloud.position.x, 9);
    EXPECT_EQ(cloud.position.y, 3);
}

TEST_F(DecorTest, BreathingStopsWhileHidden) {
    Object& star = Make("<ScaleLoop/>");
    float least = 1, most = 1;
    for (int tick = 0; tick < 200; ++tick) {
        world.Tick();
        least = std::min(least, star.scale.x);
        most = std::max(most, star.scale.x);
    }
    EXPECT_NEAR(least, 0.95f, 0.005f);
    EXPECT_NEAR(most, 1.05f, 0.005f);
    star.SetActive(false);
    const Vec2 scale = star.scale;
    Run(0.2f);
    EXPECT_EQ(star.scale, scale);
}

TEST_F(DecorTest, ATiltedPictureIsSeenNarrowerOrLowerAndFromBehind) {
    Object& wide = Make("<Object scale='2 3'><with:RandomRotation x='0' y='400' z='0'/></Object>");
    Object& high = Make("<Object scale='2 3'><with:RandomRotation x='400' y='0' z='0'/></Object>");
    Vec2 least{2, 3};
    for (int tick = 0; tick < 400; ++tick) {
        world.Tick();
        least = Min(least, {wide.scale.x, high.scale.y});
        EXPECT_EQ(wide.scale.y, 3);
        EXPECT_EQ(high.scale.x, 2);
    }
    EXPECT_NEAR(least.x, -2, 0.1f);
    EXPECT_NEAR(least.y, -3, 0.1f);
    EXPECT_EQ(wide.rotation, 0);
}

TEST_F(DecorTest, SheetsStopAtTheirLastPictureAndIgnoreNonsense) {
    const struct {
        const char* grid;
        Vec2 offset; // of the sheet, in the end
    } cases[] = {
        {"Rows='2' Columns='2' Fps='60'", {-0.5f, 0}},
        {"Rows='2' Columns='2' Fps='60' IsReverse='true'", {0, -0.5f}},
        {"Rows='0'", {}},
        {"Columns='-1'", {}},
        {"Fps='0'", {}},
    };
    for (const auto& [grid, offset] : cases) {
        Object& sheet = Make("<Image picture='white' size='8 8'><with:TextureSheetAnimation IsLoop='false' " +
                             std::string(grid) + "/></Image>");
        Run(0.2f);
        EXPECT_EQ(sheet.Get<Image>()->offset, offset) << grid;
    }
}

TEST_F(DecorTest, OneSheetPlaysManyPicturesApart) {
    Object& torches =
        Make("<Object><with:TextureSheetAnimation Rows='1' Columns='4' OffsetMat='3' Fps='1' SelfTiling='0.5 1'/>"
             "<Image picture='white' size='8 8'/><Image picture='white' size='8 8'/></Object>");
    Run(1.1f);
    const std::vector<Image*> images = torches.GetAll<Image>();
    EXPECT_EQ(images[0]->offset, (Vec2{-0.25f, 0}));
    EXPECT_EQ(images[1]->offset, (Vec2{0, 0}));
    EXPECT_EQ(images[1]->repeatScale, (Vec2{2, 1}));
}

TEST_F(DecorTest, ASheetWaitsWhileItIsBesideTheScreen) {
    world.SetCanvasSize({720, 1280});
    Object& flame = Make("<Image picture='white' size='8 8'><with:TextureSheetAnimation Rows='1' Fps='10'/></Image>");
    Run(0.15f);
    flame.position.x = 400;
    Run(0.2f);
    EXPECT_EQ(flame.Get<Image>()->offset.x, -0.25f);
    flame.position.x = 0;
    Run(0.1f);
    EXPECT_EQ(flame.Get<Image>()->offset.x, -0.5f);
}

TEST_F(DecorTest, OnlyAClickTellsThatASwitchHasChanged) {
    Template::LoadAll("game");
    ToggleSwitch& music = *Make("<Object><ToggleSwitch/></Object>").GetAll<ToggleSwitch>().at(0);
    std::string heard;
    music.Init(true, {&music, [&](bool isOn) { heard += isOn ? "on " : "off "; }});
    music.SetState(false);
    EXPECT_EQ(heard, "");
    for (int i = 0; i < 2; ++i) {
        world.Tap(music.GetObject().ToCanvas());
        Run(0.2f);
    }
    EXPECT_EQ(heard, "on off ");
}
