// Where the panels of a season lead, before its events begin and while they run.
#include "game/events/hubs/EventHub.h"

#include "tests/app/OpenEvent.h"
#include "tests/app/WindowTest.h"

struct EventHubTest : WindowTest {
    EventHubTest() {
        Reach(30);
        SetTime("2020-11-10 12:00:00"); // the jigsaw of Thanksgiving comes next
    }
};

TEST_F(EventHubTest, EachButtonOpensItsEventOrWhatTellsOfIt) {
    const struct {
        std::vector<const char*> open;
        const char *button, *window;
    } cases[] = {
        {{"SummerDayPackManager"}, "6.24~7.11", "SummerDayPackWindow"},
        {{"SummerDayPackManager"}, "6.28~7.11", "GoldLevelNoticeWindow_Other"},
        {{"SummerDayPackManager", "GoldLevelActivityManager"}, "6.28~7.11", "GoldLevelEntryWindow_Other"},
        {{"SummerDayPackManager"}, "7.2~7.11", "LuckDrawNoticeWindow"},
        {{"SummerDayPackManager", "LuckDrawManager"}, "7.2~7.11", "LuckDrawWindow"},
        {{"ThanksgivingPackManager"}, "11.9~11.29", "ThanksgivingPackWindow"},
        {{"ThanksgivingPackManager"}, "11.13~11.29", "PuzzleNoticeWindow"},
        {{"ThanksgivingPackManager"}, "11.16~11.29", "ThanksgivingSeriesNoticeWindow"},
        {{"ThanksgivingPackManager", "ThanksgivingSeriesManager"}, "Finished", ""},
        {{"FatherDayPackManager"}, "3.29~4.11", "FatherDayPackWindow"},
        {{"PlantTreeManager"}, "3.6~3.28", "PlantTreeWindow"},
        {{"PlantTreeManager"}, "3.15~3.28", "MotherDayCopyNoticeWindow"},
        {{"PlantTreeManager", "MotherDayCopyManager"}, "3.15~3.28", "MotherDayCopyEntryWindow"},
    };
    Object& hubs = world.GetRoot().AddChild("hubs", false);
    for (const char* panels : {"EventHubs", "FatherDayWidget"}) Template::Get(panels)->Make(hubs)->SetActive(true);
    for (const auto& [open, button, window] : cases) {
        for (const char* const event : open) OpenEvent(event);
        hubs.SetActive(true);
        world.Tick();
        Tap(hubs, button);
        world.Tick();
        std::string opened;
        for (const auto& child : panels.GetObject().GetChildren()) {
            if (child->IsActive()) opened += child->name;
            child->SetActive(false);
        }
        EXPECT_EQ(opened, window) << button;
        hubs.SetActive(false);
        Store::Get().OpenInMemory(); // all are closed again
    }
}

TEST_F(EventHubTest, OnlyOneIsShown) {
    Object& hubs = *Template::Get("EventHubs")->Make(world.GetRoot());
    OpenEvent("PlantTreeManager");
    hubs.SetActive(true);
    EXPECT_TRUE(IsEventHubShown());
    OpenEvent("FatherDayPackManager"); // which needs the place
    Run(1.1f);
    EXPECT_FALSE(IsEventHubShown());
}
