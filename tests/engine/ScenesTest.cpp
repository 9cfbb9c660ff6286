// Scenes take over from each other at the right moment.
#include "engine/scene/Scenes.h"

#include "engine/scene/Template.h"
#include "engine/scene/World.h"

#include <gtest/gtest.h>
#include <unistd.h>

#include <fstream>

TEST(Scenes, ReplaceCoverAndWait) {
    const std::filesystem::path folder = testing::TempDir() + "scenes" + std::to_string(getpid());
    std::filesystem::create_directories(folder);
    for (const char* name : {"First", "Second", "Cover"})
        std::ofstream(folder / (std::string(name) + ".xml")) << "<Object/>";
    Template::LoadAll(folder);
    std::filesystem::remove_all(folder);

    World world;
    Scenes& scenes = world.GetScenes();
    const auto shown = [&] {
        std::string names;
        for (const auto& child : world.GetRoot().GetChildren()) names += child->IsShown() ? child->name + ' ' : "";
        return names;
    };
    scenes.Load("First");
    world.Tick();
    Object& survivor = scenes.Get("First")->AddChild("survivor");
    survivor.SetAnchors({0, 0}, {1, 1});
    survivor.SetEdges({});
    scenes.Keep(survivor);
    scenes.Load("Cover", Scenes::Mode::OnTop);
    const auto second = scenes.Load("Second", Scenes::Mode::Alone, false);
    world.Tick();
    EXPECT_EQ(shown(), "First Cover kept ");
    EXPECT_TRUE(second->isReady);
    second->mayShow = true;
    world.Tick();
    EXPECT_EQ(shown(), "Second kept ");
    EXPECT_TRUE(survivor.IsShown());
    world.SetCanvasSize({900, 600});
    EXPECT_TRUE(survivor.GetSize() == (Vec2{900, 600})) << "an advert covers a window that grows";
    scenes.Load("First", Scenes::Mode::Below);
    world.Tick();
    EXPECT_EQ(shown(), "First Second kept ");
    scenes.Unload("First");
    scenes.Unload("Second");
    EXPECT_TRUE(scenes.Load("Nowhere") && !scenes.Get("Second"));
    world.Tick();
    EXPECT_EQ(shown(), "kept ") << "a scene that doesn't exist holds nothing up";
    for (const char* name : {"First", "Second", "Cover"}) Template::GetAll().erase(name);
}
