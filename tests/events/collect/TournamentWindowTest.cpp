// What a tournament's window offers while its list is on the way.
#include "game/events/collect/tournament/Tournament.h"

#include "engine/host/Host.h"
#include "tests/app/WindowTest.h"

struct TournamentWindowTest : WindowTest {
    TournamentWindowTest() {
        ProgressManager::GetInstance().mCurrentLevel = 60;
        DateTime::SetNow(*DateTime::Parse("2026-01-05 10:00:00"));
        stars.Init();
        Tell("StarCollectActivityManager.AddStars", 20);
        TournamentRanking::AllowRequests();
        stars.GetRanking().RequestRanking();
        stars.GetRanking().MergeServerRanking({{"77", "Ann", 10}}, 0);
        DateTime::SetNow(*DateTime::Parse("2026-01-07 09:00:00"));
    }

    Tournament& stars = *FindEvent<Tournament>("StarCollectActivityManager");
};

// The first place of yesterday may be the second one by now.
TEST_F(TournamentWindowTest, APrizeWaitsForTheLastAnswer) {
    TournamentRanking::AllowRequests();
    Object& window = Open("StarCollectActivityWindow");
    Run(1);
    const auto canClaim = [&] {
        const auto buttons = window.GetAll<PointerListener>();
        return std::ranges::any_of(buttons, [](PointerListener* button) {
            const auto texts = button->GetObject().GetAll<Text>();
            return button->GetObject().IsShown() && !texts.empty() && texts[0]->text == "Claim";
        });
    };
    EXPECT_FALSE(canClaim());
    stars.GetRanking().MergeServerRanking({{"77", "Ann", 10}, {"78", "Bob", 90}}, 1);
    Run(0.1f);
    EXPECT_TRUE(canClaim());
    Tap(window, "Claim");
    EXPECT_EQ(player.Gold, 100 + 250);
}

TEST_F(TournamentWindowTest, TellsTheTimeOfThreeDaysInHours) {
    Store::Get().OpenInMemory();
    DateTime::SetNow(*DateTime::Parse("2026-01-09 10:00:00")); // a Friday
    stars.Init();
    Object& window = Open("StarCollectActivityWindow");
    const auto texts = window.GetAll<Text>();
    EXPECT_TRUE(std::ranges::any_of(texts, [](const Text* text) { return text->text == "61:59:00"; }));
}
