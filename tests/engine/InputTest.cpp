// Who gets what a finger does.
#include "engine/scene/Object.h"
#include "engine/scene/World.h"

#include <gtest/gtest.h>

#include <utility>

namespace {

class Taker : public Component {
public:
    std::string takes; // the kinds that it takes: p r c b d e l
    static inline std::string sLog;

private:
    bool OnPointer(const PointerEvent& event) override {
        const char kind = "prcbdel"[int(event.kind)];
        if (takes.find(kind) == std::string::npos) return false;
        sLog += GetObject().name + kind + ' ';
        return true;
    }
};

class InputTest : public testing::Test {
protected:
    Taker& Add(Object& parent, const char* name, Vec2 size, const char* takes) {
        Object& object = parent.AddChild(name);
        object.SetSize(size);
        object.catchesTaps = true;
        Taker& taker = object.Add<Taker>();
        taker.takes = takes;
        return taker;
    }
    std::string Drag(std::initializer_list<Vec2> points) {
        Input& input = world.GetInput();
        input.Press(*points.begin());
        for (const Vec2 point : points) input.Move(point);
        input.Release(*(points.end() - 1));
        world.Tick();
        return std::exchange(Taker::sLog, {});
    }

    World world;
    Object& list = Add(world.GetRoot(), "list", {300, 300}, "bde").GetObject();
    Object& button = Add(list, "button", {100, 40}, "prc").GetObject();
    Object& label = Add(button, "label", {20, 20}, "").GetObject();
};

TEST_F(InputTest, GoesToTheNearestThatTakesIt) {
    EXPECT_EQ(Drag({{0, 0}}), "buttonp buttonr buttonc ");
    EXPECT_EQ(Drag({{0, 0}, {9, 0}}), "buttonp buttonr buttonc ") << "a trembling finger still clicks";
    EXPECT_EQ(Drag({{0, 0}, {0, 50}, {0, 60}}), "buttonp listb listd listd buttonr liste ") << "the list took it over";
    button.Get<Taker>()->takes = "prcbde";
    EXPECT_EQ(Drag({{0, 0}, {30, 0}}), "buttonp buttonb buttond buttonr buttone buttonc ");
    EXPECT_EQ(Drag({{200, 0}}), "") << "outside";
    list.clipsChildren = true;
    list.SetSize({30, 30});
    EXPECT_EQ(Drag({{40, 0}}), "") << "clipped away";
    button.ignoresTaps = true;
    EXPECT_EQ(Drag({{0, 0}, {12, 0}}), "listb listd liste ") << "taps go through";
}

TEST_F(InputTest, TellsWhereAFingerLifts) {
    Taker& cell = Add(world.GetRoot(), "cell", {50, 50}, "l");
    cell.GetObject().position = {0, 100};
    EXPECT_EQ(Drag({{0, 0}, {0, 100}}), "buttonp listb listd buttonr liste celll ");
    EXPECT_EQ(Drag({{0, 100}, {0, 101}}), "celll ");
    EXPECT_EQ(Drag({{0, 100}, {0, 0}}), "") << "it has left the cell";
}

TEST_F(InputTest, ForgetsWhatIsDestroyedUnderTheFinger) {
    world.GetInput().Press({});
    world.Tick();
    button.Destroy();
    world.GetInput().Move({50, 0});
    world.GetInput().Release({50, 0});
    world.Tick();
    EXPECT_EQ(std::exchange(Taker::sLog, {}), "buttonp ");
}

TEST_F(InputTest, AQuickFingerHitsNothingThatHasJustComeUp) {
    const auto tapAfter = [&](int ticks, Vec2 point = {}) {
        for (int i = 1; i < ticks; ++i) world.Tick();
        return Drag({point});
    };
    Taker& window = Add(world.GetRoot(), "window", {300, 300}, "pc");
    const auto show = [&](bool isShown) {
        window.GetObject().SetActive(isShown);
        if (isShown) window.GetObject().Renew();
    };
    show(false);
    EXPECT_EQ(tapAfter(1), "buttonp buttonr buttonc ");
    show(true);
    EXPECT_EQ(tapAfter(20), "") << "it came up where the finger was";
    EXPECT_EQ(tapAfter(22), "windowp windowc ");
    show(false);
    EXPECT_EQ(tapAfter(20), "") << "the window had hidden it";
    EXPECT_EQ(tapAfter(22), "buttonp buttonr buttonc ");
    show(true);
    for (int tap = 0; tap < 5; ++tap) EXPECT_EQ(tapAfter(15), "") << "a finger that goes on hasn't looked";
    show(false);
    EXPECT_EQ(tapAfter(42), "buttonp buttonr buttonc ");
    show(true);
    EXPECT_EQ(tapAfter(18, {0, 100}), "windowp windowc ") << "it is what the tap was for";
}

TEST_F(InputTest, AListCanBeFlungByWhatHasJustComeIntoView) {
    world.Tick();
    for (int fling = 0; fling < 3; ++fling) {
        button.SetActive(false);
        button.SetActive(true);
        EXPECT_EQ(Drag({{0, 0}, {0, 50}}), "buttonp listb listd buttonr liste ");
    }
}

} // namespace
