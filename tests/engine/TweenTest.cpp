// What tweens and sequences do over time.
#include "engine/scene/Tween.h"

#include "engine/scene/World.h"

#include <gtest/gtest.h>

namespace {

class TweenTest : public testing::Test {
protected:
    float After(int ticks) {
        while (ticks--) world.Tick();
        return object.position.x;
    }
    Tween Move(float x, float seconds) { return MoveTo(&object, {x, 0}, seconds, Ease::Linear); }

    World world;
    Object& object = world.GetRoot().AddChild("object");
    Component& owner = object.Add<Component>();
    int calls = 0;
    const Callback<> count{&owner, [this] { ++calls; }};
};

TEST_F(TweenTest, LoopsAndSwings) {
    Move(6, 0.1f).Loop(2).Then(count);
    EXPECT_EQ(After(6), 6);
    EXPECT_EQ(After(1), 1);
    EXPECT_EQ(After(5), 6);
    EXPECT_EQ(calls, 1);
    object.position = {};
    Tween swing = Move(6, 0.1f).Yoyo().Delay(0.05f);
    EXPECT_EQ(After(3), 0);
    EXPECT_EQ(After(7), 5);
    EXPECT_EQ(After(5), 0);
    swing.Kill();
    EXPECT_EQ(After(3), 0);
}

TEST_F(TweenTest, ASequencePlaysInTurn) {
    Sequence sequence(&owner);
    sequence.Call(count).Append(Move(6, 0.1f)).Join(ScaleTo(&object, 2, 0.05f)).Call(count).Wait(0.05f);
    sequence.Append(Move(0, 0.1f)).Then(count);
    EXPECT_EQ(After(1), 1);
    EXPECT_EQ(calls, 1);
    EXPECT_EQ(After(5), 6);
    EXPECT_EQ(object.scale.x, 2);
    EXPECT_EQ(calls, 2);
    EXPECT_EQ(After(3), 6);
    EXPECT_EQ(After(6), 0) << "the second move began where the first one ended";
    EXPECT_EQ(calls, 3);
    sequence.Restart();
    EXPECT_EQ(After(2), 2);
    KillTweens(&owner);
    EXPECT_EQ(After(9), 2);
    EXPECT_EQ(calls, 4);
}

TEST_F(TweenTest, ACallbackMayBeginAgain) {
    Tween move = Move(6, 0.05f);
    move.Then({&owner, [&] {
                   ++calls;
                   if (calls == 1) move.Restart();
               }});
    After(3);
    EXPECT_TRUE(move.IsRunning());
    After(3);
    EXPECT_EQ(calls, 2);
    EXPECT_FALSE(move.IsRunning());
}

TEST_F(TweenTest, EndsWhereItShould) {
    PathTo(&object, {{50, 80}, {100, 0}}, 0.5f, Ease::Linear);
    const float halfway = After(15);
    EXPECT_NEAR(halfway, 50, 5);
    EXPECT_GT(object.position.y, 70);
    EXPECT_EQ(After(15), 100);
    ShakePosition(&object, {8, 8}, 0.5f);
    After(10);
    EXPECT_NE(object.position, (Vec2{100, 0}));
    After(20);
    EXPECT_EQ(object.position, (Vec2{100, 0}));
    JumpTo(&object, {0, 0}, 20, 1, 0.2f, Ease::Linear);
    After(6);
    EXPECT_FLOAT_EQ(object.position.y, 20);
    for (int kind = Ease::Linear; kind <= Ease::InOutElastic; ++kind) {
        const Ease ease{Ease::Kind(kind)};
        EXPECT_NEAR(ease(0), 0, 1e-3f) << kind;
        EXPECT_NEAR(ease(1), 1, 1e-3f) << kind;
    }
}

} // namespace

TEST_F(TweenTest, WaitsWhileNobodySeesIt) {
    Move(6, 0.1f);
    EXPECT_EQ(After(2), 2);
    Object& cover = world.GetRoot().AddChild("cover");
    world.StandStillBelow(cover.Add<Component>().GetLife());
    EXPECT_EQ(After(60), 2);
    cover.Destroy();
    EXPECT_EQ(After(5), 6);
}
