// What flies out of an egg can be told apart, however much it is.
#include "game/events/series/levels/SeriesLevels.h"
#include "game/shop/rewards/MultiItemGetElement.h"
#include "tests/app/WindowTest.h"

struct SeriesPrizeWindowTest : WindowTest {
    SeriesPrizeWindowTest() {
        Template::LoadAll("tests/events/series/levels");
        world.SetCanvasSize({720, 1280});
        panels.GetObject().SetSize({720, 1280});
    }
    ~SeriesPrizeWindowTest() override { Template::GetAll().erase("ManyEggs"); }

    // Wins up to the first prize, and smashes an egg for it.
    std::vector<Vec2> Smash(const char* manager, const char* window, const char* time) {
        SeriesLevels& series = *FindEvent<SeriesLevels>(manager);
        series.GetRow().unlockLevel = 0;
        series.Init();
        SetTime(time);
        series.TryOpen();
        series.SetLevelStars(9, 1);
        Object& eggs = Open(window);
        Run(2);
        PointerListener* const egg = eggs.GetAll<PointerListener>()[0];
        egg->onClick(&egg->GetObject());
        Run(2);
        std::vector<Vec2> places;
        for (const MultiItemGetElement* thing : eggs.GetAll<MultiItemGetElement>())
            if (thing->GetObject().IsShown()) places.push_back(thing->GetObject().ToCanvas());
        return places;
    }
};

TEST_F(SeriesPrizeWindowTest, SpreadsItsPrizeEvenly) {
    const std::vector<Vec2> few = Smash("MotherDayCopyManager", "MotherDayCopyGetPrizeWindow", "2021-03-16 12:00:00"),
                            many = Smash("SummerDayCopyManager", "ManyEggs", "2020-07-04 12:00:00");
    EXPECT_EQ(few.size(), 1u);
    EXPECT_EQ(many.size(), 7u);
    for (const Vec2 place : many) {
        EXPECT_TRUE(std::abs(place.x - 360) < 290 && place.y < 1200) << place.x << " " << place.y;
        for (const Vec2 other : many) EXPECT_TRUE(place == other || (place - other).Length() > 130);
    }
}
