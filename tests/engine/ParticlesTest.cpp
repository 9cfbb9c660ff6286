// Particles begin, live and end as their recipe says.
#include "engine/picture/Frame.h"
#include "engine/picture/Pictures.h"
#include "engine/render/RecordingRenderer.h"
#include "engine/scene/Object.h"
#include "engine/scene/Template.h"
#include "engine/scene/World.h"

#include <gtest/gtest.h>

#include <unistd.h>

#include <fstream>

// Where each particle's lower-left corner is drawn.
static std::vector<float> GetPlaces(World& world) {
    DrawFrame(world.GetRoot(), 720, 1280);
    std::vector<float> places;
    for (const Quad& quad : static_cast<RecordingRenderer&>(Renderer::GetInstance()).GetQuads())
        places.push_back(std::round(quad[0].x));
    return places;
}

TEST(Particles, SetOutStayBehindAndEnd) {
    Renderer::SetInstance(std::make_unique<RecordingRenderer>());
    const auto bit = Pictures::GetInstance().Add("bit", {2, 2, std::vector<std::uint8_t>(16, 255)});
    const std::filesystem::path folder = testing::TempDir() + "particles" + std::to_string(getpid());
    std::filesystem::create_directories(folder);
    std::ofstream(folder / "Smoke.xml") << "<Particles pictures='bit' count='2' rate='60' life='0.1'/>";
    Template::LoadAll(folder);
    std::filesystem::remove_all(folder);

    World world;
    world.SetCanvasSize({720, 1280});
    Object& smoke = *Template::Get("Smoke")->Make(world.GetRoot());
    smoke.SetActive(true);
    EXPECT_EQ(GetPlaces(world), (std::vector<float>{359, 359}));
    smoke.position.x = 100;
    world.Tick();
    EXPECT_EQ(GetPlaces(world), (std::vector<float>{359, 359, 459}));
    smoke.Send("StopParticles");
    for (int i = 0; i < 7; ++i) world.Tick();
    EXPECT_TRUE(GetPlaces(world).empty());
    Template::GetAll().erase("Smoke");
}
