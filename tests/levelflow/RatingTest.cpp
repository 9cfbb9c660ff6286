// Whom the question for a rating sends where.
#include "tests/app/WindowTest.h"
#include "tests/platform/RecordingPlugin.h"

// Gives one to five stars in turn and reads from the recorded calls where the player is sent: up
// to three lead to a mail, four or five to the store.
TEST_F(WindowTest, OnlyHappyPlayersAreSentToTheStore) {
    for (std::size_t stars = 1; stars <= 5; ++stars) {
        player.HasRate = 0;
        Object& window = Open("RatingWindow");
        std::vector<Image*> places = window.GetAll<Image>();
        // The empty stars are left, so index 3 gives four stars.
        std::erase_if(places, [](const Image* image) { return image->picture != "star_big_empty"; });
        Object& star = places[stars - 1]->GetObject();
        star.Get<PointerListener>()->onClick(&star);
        RecordingPlugin plugin;
        Tap(window, "Rate the game");
        EXPECT_EQ(plugin.TakeCalls().at(0), stars >= 4 ? "on_Rate" : "onSendMail");
        EXPECT_EQ(player.HasRate, 1) << "nobody is asked twice";
        Run(1);
    }
}
