// Nobody closes a window before it has shown, or done, what it opened for.
#include "game/app/windows/BaseWindow.h"
#include "game/events/collect/tree/PlantTreeManager.h"
#include "game/events/series/levels/SeriesLevels.h"
#include "tests/app/WindowTest.h"

struct EarlyCloseTest : WindowTest {
    EarlyCloseTest() {
        world.SetCanvasSize({720, 1280});
        panels.GetObject().SetSize({720, 1280});
    }

    template <class Event>
    Event& Begin(const char* name, const char* time) {
        Event& event = *FindEvent<Event>(name);
        event.GetRow().unlockLevel = 0;
        event.Init();
        SetTime(time);
        event.TryOpen();
        return event;
    }
    void OpenAndTapClose(const char* window) {
        Open(window);
        for (int i = 0; i < 60; ++i) {
            Run(0.1f);
            world.Tap({672, 1214});
        }
    }

    const Handler<bool(WindowPlace)> everywhere{isAt, [](WindowPlace) { return true; }};
};

TEST_F(EarlyCloseTest, ShowsThePrizeOnATrailFirst) {
    Begin<SeriesLevels>("FatherDayCopyManager", "2020-06-15 12:00:00").SetLevelStars(9, 1);
    OpenAndTapClose("FatherDayCopyWindow");
    EXPECT_TRUE(PanelHelper::IsShown("FatherDayCopyGetPrizeWindow"));
}

TEST_F(EarlyCloseTest, WatersTheTreeFirst) {
    PlantTreeManager& tree = Begin<PlantTreeManager>("PlantTreeManager", "2021-03-10 12:00:00");
    tree.SetLevelProgress(PlantTreeManager::WinsPerWatering);
    OpenAndTapClose("PlantTreeWindow");
    EXPECT_EQ(tree.GetTreeProgress(), 1);
    EXPECT_FALSE(PanelHelper::IsShown("PlantTreeWindow"));
}
