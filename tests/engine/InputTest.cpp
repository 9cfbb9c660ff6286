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

    std::string TapAfter(int ticks, Vec2 point = {}) {
        for (int i = 1; i < ticks; ++i) world.Tick();
        return Drag({point});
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
    Taker& window = Add(world.GetRoot(), "window", {300, 300}, "pc");
    const auto show = [&](bool isShown) {
        window.GetObject().SetActive(isShown);
        if (isShown) window.GetObject().Renew();
    };
    show(false);
    EXPECT_EQ(TapAfter(1), "buttonp buttonr buttonc ");
    show(true);
    EXPECT_EQ(TapAfter(20), "") << "it came up where the finger was";
    EXPECT_EQ(TapAfter(22), "windowp windowc ");
    show(false);
    EXPECT_EQ(TapAfter(20), "") << "the window had hidden it";
    EXPECT_EQ(TapAfter(22), "buttonp buttonr buttonc ");
    show(true);
    for (int tap = 0; tap < 2; ++tap) EXPECT_EQ(TapAfter(15), "") << "a finger that goes on hasn't looked";
    show(false);
    EXPECT_EQ(TapAfter(42), "buttonp buttonr buttonc ");
    show(true);
    EXPECT_EQ(TapAfter(18, {0, 100}), "windowp windowc ") << "it is what the tap was for";
}

TEST_F(InputTest, AFingerThatGoesOnReachesWhatCostsSomethingOnlyAfterAPause) {
    Object& window = Add(world.GetRoot(), "window", {300, 300}, "pc").GetObject();
    for (const bool costs : {false, true}) {
        button.costs = costs;
        window.SetActive(true);
        EXPECT_EQ(TapAfter(120), "windowp windowc ");
        window.SetActive(false);
        std::string taken;
        for (const int ticks : {18, 24, 20, 27, 22}) taken += TapAfter(ticks).empty() ? "-" : "x";
        EXPECT_EQ(taken, costs ? "-----" : "-xxxx");
        EXPECT_NE(TapAfter(42), "");
    }
    window.SetActive(true);
    TapAfter(120);
    window.SetActive(false);
    int taps = 1;
    while (TapAfter(10).empty()) ++taps;
    EXPECT_EQ(taps, 13) << "whoever goes on for two seconds means it";
}

TEST_F(InputTest, AFingerThatTremblesWhileItGoesOnDoesntPay) {
    button.costs = true;
    Object& window = Add(world.GetRoot(), "window", {300, 300}, "pc").GetObject();
    EXPECT_EQ(TapAfter(60), "windowp windowc ");
    window.SetActive(false);
    for (const float y : {15.f, 25.f, 25.f, 15.f}) EXPECT_EQ(TapAfter(25, {0, y}), "") << "on the edge of the price";
    for (int i = 0; i < 25; ++i) world.Tick();
    EXPECT_EQ(Drag({{0, 0}, {0, 15}}), "buttonp listb listd buttonr liste ");
    EXPECT_EQ(TapAfter(25), "") << "the list has taken over";
    EXPECT_NE(TapAfter(42), "");
}

TEST_F(InputTest, ADoubleTapSwitchesOnceButWhoTapsSomethingElseBetweenMeansIt) {
    for (const float x : {-100.f, 100.f}) {
        Object& choice = Add(world.GetRoot(), "choice", {80, 80}, "pc").GetObject();
        choice.position.x = x;
    }
    const auto tap = [&](float x) {
        const std::string heard = TapAfter(15, {x, 0});
        if (!heard.empty()) world.GetRoot().HitTest({x, 0})->Renew();
        return !heard.empty();
    };
    TapAfter(60, {0, 300});
    std::string taken;
    for (const float x : {-100.f, -100.f, 100.f, -100.f, 100.f}) taken += tap(x) ? 'x' : '-';
    EXPECT_EQ(taken, "x-xxx");
}

TEST_F(InputTest, WhatSlidesUnderAQuickFingerTakesNoTap) {
    Object& other = Add(world.GetRoot(), "other", {100, 40}, "pc").GetObject();
    other.position = {0, 100};
    EXPECT_EQ(TapAfter(60), "buttonp buttonr buttonc ");
    other.position = {};
    EXPECT_EQ(TapAfter(15), "");
    EXPECT_EQ(TapAfter(30), "otherp otherc ");
}

TEST_F(InputTest, WhatWasInSightWhileTapsWereHeldBackTakesTheNextOneIfItIsFree) {
    for (const bool costs : {false, true}) {
        button.costs = costs;
        EXPECT_NE(TapAfter(60), "");
        Object& block = world.GetRoot().AddChild("block");
        block.SetSize({500, 500});
        block.catchesTaps = true;
        for (int tap = 0; tap < 3; ++tap) EXPECT_EQ(TapAfter(30, {30, 0}), "");
        block.Destroy();
        EXPECT_EQ(TapAfter(25, {-25, 0}).empty(), costs);
    }
}

TEST_F(InputTest, AQuickFingerHitsNothingWhileTimeStandsStillEither) {
    TapAfter(60);
    Object& advert = Add(world.GetRoot(), "advert", {300, 300}, "pc").GetObject();
    world.StandStillBelow(advert.GetLife());
    EXPECT_EQ(TapAfter(15), "");
    EXPECT_EQ(TapAfter(30), "advertp advertc ");
}

// A player who takes a tool and then taps a cube may find the tool's price under his finger.
TEST_F(InputTest, WhatATapHasOpenedIsPaidOnlyByWhoHasReadIt) {
    Object& offer = Add(world.GetRoot(), "offer", {300, 300}, "pc").GetObject();
    for (const bool costs : {false, true}) {
        offer.SetActive(false);
        TapAfter(120);
        offer.costs = costs;
        offer.SetActive(true);
        EXPECT_EQ(TapAfter(24, {0, 100}).empty(), costs);
        EXPECT_EQ(TapAfter(12, {0, -100}).empty(), costs) << "who has hit something in it has seen it";
        EXPECT_NE(TapAfter(24, {0, 100}), "") << "he still wants it";
        offer.Renew();
        EXPECT_EQ(TapAfter(10), "");
        EXPECT_EQ(TapAfter(20).empty(), costs);
        EXPECT_NE(TapAfter(20), "") << "his first tap came too early, but was meant for it";
    }
}

TEST_F(InputTest, AListCanBeFlungByWhatHasJustComeIntoView) {
    world.Tick();
    for (int fling = 0; fling < 3; ++fling) {
        button.SetActive(false);
        button.SetActive(true);
        EXPECT_EQ(Drag({{0, 0}, {0, 50}}), "buttonp listb listd buttonr liste ");
    }
}

TEST_F(InputTest, TwoTapsThatArriveTogetherAfterAHitchDontPay) {
    class Closer : public Component {
        bool OnPointer(const PointerEvent& event) override {
            if (event.kind == PointerKind::Click) GetObject().SetActive(false);
            return true;
        }
    };
    Object& window = Add(world.GetRoot(), "window", {300, 300}, "").GetObject();
    window.Add<Closer>();
    button.costs = true;
    for (int i = 0; i < 60; ++i) world.Tick();
    world.GetInput().Press({});
    world.GetInput().Release({});
    EXPECT_EQ(Drag({{}}), "");
    EXPECT_FALSE(window.IsActive());
}

} // namespace
