// What a tournament's window offers while its list is on the way, and how it shows the list.
#include "game/events/collect/tournament/Tournament.h"

#include "engine/host/Host.h"
#include "engine/layout/ScrollView.h"
#include "game/platform/CloudData.h"
#include "tests/app/WindowTest.h"

#include <fmt/format.h>

struct TournamentWindowTest : WindowTest {
    TournamentWindowTest() {
        CloudData::GetInstance().SetAddress("http://127.0.0.1:1"); // nobody is there, and the tests answer
        Reach(60);
        SetTime("2026-01-05 10:00:00");
        stars.Init();
        stars.Add(20);
        TournamentRanking::AllowRequests();
        stars.GetRanking().RequestRanking();
        stars.GetRanking().MergeServerRanking({{"77", "Ann", 10}});
        SetTime("2026-01-07 09:00:00");
    }

    ~TournamentWindowTest() override { CloudData::GetInstance().SetAddress(""); }

    StarTournament& stars = *FindEvent<StarTournament>("StarCollectActivityManager");
};

// The first place of yesterday may be the second one by now. Until that is known, nobody can leave his prize behind.
TEST_F(TournamentWindowTest, APrizeWaitsForTheLastAnswer) {
    TournamentRanking::AllowRequests();
    Object& window = Open("StarCollectActivityWindow");
    Run(1);
    EXPECT_FALSE(Says(window, "Claim") || Says(window, "Continue"));
    stars.GetRanking().MergeServerRanking({{"77", "Ann", 10}, {"78", "Bob", 90}});
    Run(1);
    Tap(window, "Claim");
    EXPECT_EQ(player.Gold, 100 + 250);
}

TEST_F(TournamentWindowTest, AfterFiveSecondsWithoutAnAnswerTheOldListCounts) {
    TournamentRanking::AllowRequests();
    Object& window = Open("StarCollectActivityWindow");
    Run(6);
    Tap(window, "Claim");
    EXPECT_EQ(player.Gold, 100 + 500);
}

TEST_F(TournamentWindowTest, WhoHasReadTheRulesSeesTheListFromItsTop) {
    std::vector<RankField> rivals;
    for (int i = 0; i < 40; ++i) rivals.push_back({fmt::format("{}", 100 + i), "Rival", 50 + i});
    TournamentRanking::AllowRequests();
    stars.GetRanking().RequestRanking();
    stars.GetRanking().MergeServerRanking(rivals);
    TournamentRanking::AllowRequests();
    Object& window = Open("StarCollectActivityWindow");
    Run(1);
    Object& list = *window.GetAll<ScrollView>()[0]->GetContent();
    list.position.y += 900;
    Run(5); // in which no answer has come
    ASSERT_GT(list.GetAnchoredPosition().y, 800);
    Tap(window, "?");
    const auto buttons = window.GetAll<PointerListener>();
    for (PointerListener* button : buttons) // the rules cover all others, the cross too
        EXPECT_EQ(world.GetRoot().HitTest(button->GetObject().ToCanvas()) == &button->GetObject(),
                  button == buttons.back());
    buttons.back()->onClick(&buttons.back()->GetObject());
    Run(0.1f);
    EXPECT_EQ(list.GetAnchoredPosition().y, 0);
}

TEST_F(TournamentWindowTest, OnlyTheListTellsAPlaceOfFiveDigits) {
    TournamentRanking::AllowRequests();
    stars.GetRanking().RequestRanking();
    std::vector<RankField> rivals;
    for (int i = 0; i < 9999; ++i) rivals.push_back({fmt::format("{}", 100 + i), "Rival", 50});
    stars.GetRanking().MergeServerRanking(rivals);
    Object& window = Open("StarCollectActivityWindow");
    Run(1);
    EXPECT_EQ(std::ranges::count(window.GetAll<Text>(), "10000", &Text::text), 1);
}

TEST_F(TournamentWindowTest, TellsTheTimeOfThreeDaysInHours) {
    Store::Get().OpenInMemory();
    SetTime("2026-01-09 10:00:00"); // a Friday
    stars.Init();
    Object& window = Open("StarCollectActivityWindow");
    EXPECT_TRUE(Says(window, "61:59:00"));
}

TEST_F(TournamentWindowTest, APlaceShrinksOnlyToTheWidthOfItsColumn) {
    Object& row = *Template::Get("TournamentRow")->Make(world.GetRoot());
    Text& place = *row.GetAll<Text>().front();
    for (const auto& [digits, width] : {std::pair("1000", 76.6f), {"8888", 80.f}}) {
        place.text = digits;
        EXPECT_NEAR(place.GetPreferredSize().x * place.GetFittedSize() / place.fontSize, width, 0.1f) << digits;
    }
}
