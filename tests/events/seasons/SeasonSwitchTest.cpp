// A season that begins while the screen is shown.
#include "tests/app/WindowTest.h"

struct SeasonSwitchTest : WindowTest {};

TEST_F(SeasonSwitchTest, ShowsTheFirstSeasonThatIsOn) {
    Object* const made = Template::Get("MapSeasons")->Make(world.GetRoot());
    made->SetActive(true);
    const auto isSnowing = [&] { return made->GetChildren()[0]->GetChildren()[1]->IsActive(); };
    world.Tick();
    EXPECT_FALSE(isSnowing());
    const Entry winter("ChristmasManager.IsChristmasActive", std::function([] { return true; }));
    Run(11);
    EXPECT_TRUE(isSnowing());
}
