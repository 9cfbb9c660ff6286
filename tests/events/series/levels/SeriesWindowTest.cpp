// The trail of a series, and what lies on its way.
#include "game/events/series/levels/SeriesLevels.h"
#include "tests/app/WindowTest.h"

#include <utility>

TEST_F(WindowTest, LetsNobodyLeaveATrailBeforeHisPrizeIsShown) {
    world.SetCanvasSize({720, 1280});
    panels.GetObject().SetSize({720, 1280});
    SeriesLevels& series = *FindEvent<SeriesLevels>("FatherDayCopyManager");
    const int unlockLevel = std::exchange(series.GetRow().unlockLevel, 0);
    series.Init();
    SetTime("2020-06-15 12:00:00");
    series.TryOpen();
    series.SetLevelStars(9, 1);
    Open("FatherDayCopyWindow");
    for (int i = 0; i < 30; ++i) {
        Run(0.1f);
        world.Tap({672, 1214}); // where it is closed
    }
    EXPECT_TRUE(PanelHelper::IsShown("FatherDayCopyGetPrizeWindow"));
    series.GetRow().unlockLevel = unlockLevel;
}
