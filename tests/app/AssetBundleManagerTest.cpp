// A bundle stays as long as somebody holds it.
#include "game/app/loading/AssetBundleManager.h"

#include "engine/base/Assets.h"
#include "engine/scene/Template.h"
#include "engine/scene/World.h"

#include <gtest/gtest.h>
#include <unistd.h>

#include <fstream>

TEST(AssetBundleManager, UnloadsWhatNobodyHolds) {
    const std::filesystem::path root = testing::TempDir() + "bundles" + std::to_string(getpid());
    std::filesystem::create_directories(root / "bundles/Fair");
    for (const char* file : {"Fair.xml", "FairTent.xml"}) std::ofstream(root / "bundles/Fair" / file) << "<Object/>";
    Assets::GetRoots().push_back(root);
    World world;
    const auto wait = [&] {
        for (int i = 0; i < 61; ++i) world.Tick();
    };

    AssetBundleManager& bundles = world.GetRoot().AddChild("bundles").Add<AssetBundleManager>();
    EXPECT_FALSE(bundles.Load("Circus"));
    EXPECT_TRUE(bundles.Load("Fair"));
    EXPECT_EQ(bundles.Load("Fair"), Template::Get("Fair"));
    bundles.Release("Fair");
    wait();
    EXPECT_TRUE(Template::Get("FairTent"));
    bundles.Release("Fair");
    wait();
    EXPECT_FALSE(Template::Get("FairTent"));

    Assets::GetRoots().pop_back();
    std::filesystem::remove_all(root);
}
