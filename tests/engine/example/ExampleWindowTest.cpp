// What the player sees of a window, from its template to the pixels.
#include "tests/engine/example/ExampleWindow.h"

#include "engine/picture/Frame.h"
#include "engine/picture/Pictures.h"
#include "engine/scene/World.h"
#include "tests/engine/OffscreenWindow.h"

#include <gtest/gtest.h>

#include <array>

COMPONENT(ExampleWindow);

using Rgb = std::array<int, 3>;
static constexpr Rgb Nothing{0, 0, 0}, Ground{32, 64, 96}, Panel{143, 159, 175}, Red{255, 0, 0}, Green{0, 255, 0},
    Blue{0, 0, 255}, Yellow{255, 255, 0};

class ExampleScene : public testing::Test {
protected:
    ExampleScene() {
        Template::LoadAll("tests/engine/example");
        world.SetCanvasSize({720, 1280});
    }

    // Points count from the middle of the screen, in canvas units.
    void Expect(const std::string& what, Vec2 point, const Rgb& expected) {
        const std::size_t x = std::size_t(360 + point.x) / 2, y = std::size_t(640 - point.y) / 2;
        const std::uint8_t* const pixel = &frame.rgba[4 * (y * 360 + x)];
        for (int i = 0; i < 3; ++i) EXPECT_NEAR(pixel[i], expected[i], 2) << what << ", channel " << i;
    }
    void Draw() {
        DrawFrame(world.GetRoot(), 360, 640);
        frame = Renderer::GetInstance().ReadFrame();
    }

    const OffscreenWindow screen;
    // The second is seen through only on its left.
    const std::shared_ptr<const Picture> pictures[2] = {
        Pictures::GetInstance().Add("example", {76, 76, std::vector<std::uint8_t>(4 * 76 * 76, 255)}),
        Pictures::GetInstance().Add("example_half", {2, 1, {255, 255, 255, 255, 0, 0, 0, 0}})};
    World world;
    Pixels frame;
};

TEST_F(ExampleScene, LooksAsItsTemplateSays) {
    ASSERT_TRUE(screen.IsOpen());
    Object* const window = Template::Get("ExampleWindow")->Make(world.GetRoot());
    ASSERT_TRUE(window);
    window->SetActive(true);
    Draw();
    Expect("the panel has yet to pop in", {0, 100}, Ground);
    for (int i = 0; i < 20; ++i) world.Tick();
    Draw();
    Expect("a picture fills its rectangle", {350, 630}, Ground);
    Expect("a group fades what lies below", {0, 100}, Panel);
    Expect("a higher sorting order lies on top", {-200, 200}, Red);
    Expect("a clipped picture is seen inside", {40, 200}, Red);
    Expect("but not outside", {60, 200}, Panel);
    Expect("nor above", {0, 230}, Panel);
    Expect("a bar is filled from the left", {-110, -200}, Green);
    Expect("up to its part", {-90, -200}, Panel);
    Expect("a clock is filled on its right", {230, 190}, Green);
    Expect("not on its left", {170, 190}, Panel);
    Expect("a sprite has its own size in the world", {-200, 50}, Blue);
    Expect("and turns around its middle", {-230, 30}, Panel);
    Expect("a masked sprite is seen through its mask", {-30, 0}, Blue);
    Expect("not beside", {30, 0}, Panel);

    world.Tap(Vec2{360, 640} + Vec2{200, 0});
    for (int i = 0; i < 20; ++i) world.Tick();
    Draw();
    EXPECT_FALSE(window->IsActive());
    Expect("nothing is left", {0, 0}, Nothing);
}
