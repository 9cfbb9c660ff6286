// Clips from a template move its objects.
#include "engine/picture/Animator.h"

#include "engine/scene/Template.h"
#include "engine/scene/World.h"

#include <gtest/gtest.h>
#include <unistd.h>

#include <fstream>

namespace {

class AnimatorTest : public testing::Test {
protected:
    AnimatorTest() {
        const std::filesystem::path folder = testing::TempDir() + "animator" + std::to_string(getpid());
        std::filesystem::create_directories(folder);
        std::ofstream(folder / "Figure.xml") << R"(
            <Object>
              <Object name="arm" rotation="10" position="5 0"/>
              <Object name="banner" hidden="true">
                <with:Animator play="fall"><Clip name="fall"><Track property="y" keys="0 9, 0.1 0"/></Clip></with:Animator>
              </Object>
              <with:Animator play="idle" blend="0.1">
                <Clip name="idle" loop="true">
                  <Track of="arm" property="rotation" keys="0 0, 0.1 6 Linear, 0.2 0 Linear"/>
                </Clip>
                <Clip name="wave">
                  <Track of="arm" property="x" keys="0 0, 0.2 12 Linear"/>
                </Clip>
                <Clip name="arrive">
                  <Track of="arm" property="x" keys="0 100, 0.2 0 Linear"/>
                </Clip>
              </with:Animator>
            </Object>)";
        Template::LoadAll(folder);
        std::filesystem::remove_all(folder);
        figure = Template::Get("Figure")->Make(world.GetRoot());
    }
    ~AnimatorTest() override { Template::GetAll().erase("Figure"); }

    void Run(int ticks) {
        while (ticks--) world.Tick();
    }

    World world;
    Object* figure;
};

TEST_F(AnimatorTest, PlaysQueuesAndBlends) {
    const Object& arm = *figure->Find("arm");
    figure->SetActive(true);
    Animator& animator = *figure->Get<Animator>();
    Run(6);
    EXPECT_NEAR(arm.rotation, 16, 1e-3);
    Run(12);
    EXPECT_NEAR(arm.rotation, 16, 1e-3) << "the second round";

    animator.Play("wave");
    animator.Queue("idle");
    Run(3);
    EXPECT_NEAR(arm.rotation, 13, 1e-3) << "half way back to rest";
    Run(9);
    EXPECT_NEAR(arm.position.x, 17, 1.1);
    Run(12);
    EXPECT_TRUE(animator.IsPlaying("idle"));
    EXPECT_NEAR(arm.position.x, 5, 1e-3);
    animator.Clear();
    Run(10);
    EXPECT_NEAR(arm.rotation, 10, 1e-3);
    EXPECT_FALSE(animator.Play("dance"));
    animator.Play("arrive");
    EXPECT_NEAR(arm.position.x, 105, 1e-3) << "from rest it doesn't slide there first";
}

TEST_F(AnimatorTest, ItsFirstClipBeginsAnewEachTimeItAppears) {
    figure->SetActive(true);
    Run(3);
    figure->SetActive(false);
    figure->SetActive(true);
    EXPECT_NEAR(figure->Find("arm")->rotation, 10, 1e-3) << "it doesn't go on in the middle";
    Object& banner = *figure->Find("banner");
    for (const char* time : {"first", "second"}) {
        banner.SetActive(true);
        Run(1);
        EXPECT_GT(banner.position.y, 1) << "it falls the " << time << " time";
        Run(9);
        EXPECT_NEAR(banner.position.y, 0, 1e-3);
        banner.SetActive(false);
    }
}

} // namespace
