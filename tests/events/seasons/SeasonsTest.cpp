// What is seen in which season.
#include "game/events/seasons/Seasons.h"

#include "engine/picture/Pictures.h"
#include "tests/app/WindowTest.h"

#include <list>

struct SeasonsTest : WindowTest {
    SeasonsTest() { Template::LoadAll("tests/events/seasons"); }
    ~SeasonsTest() override {
        Seasons::Begin("none");
        for (const char* name : {"SeasonSigns", "Sign"}) Template::GetAll().erase(name);
    }

    static const Picture* Find(const char* picture) { return Pictures::GetInstance().Find(picture).get(); }
};

static std::size_t GetLook(const Object& sign) { // 0 is the normal one
    std::size_t shown = 0, count = 0;
    for (std::size_t i = 0; i < sign.GetChildren().size(); ++i)
        if (sign.GetChildren()[i]->IsActive()) shown = i, ++count;
    EXPECT_EQ(count, 1u) << sign.name;
    return shown;
}

TEST_F(SeasonsTest, EachRuleChoosesItsLook) {
    const struct {
        const char* rule;
        std::vector<const char*> yes;
        std::size_t look;
    } cases[] = {
        {"AnniversarySwitch", {"AnniversaryManager.IsActive"}, 1},
        {"AnniversaryEffectWindow", {"AnniversaryManager.IsActive"}, 1},
        {"ChristmasSnowWidget", {"ChristmasManager.IsChristmasActive"}, 1},
        {"ChristmasSnowWidget", {"ChristmasManager.IsHallowSkinActive"}, 0},
        {"VictoryBottomWidgetSwitch", {"SnowmanManager.IsGrowing"}, 1},
        {"HallowThanksgivingSwitch", {"ChristmasManager.IsHallowSkinActive"}, 1},
        {"HallowThanksgivingSwitch", {"ThanksgivingManager.IsActive"}, 2},
        {"HallowThanksgivingSwitch", {"ThanksgivingManager.IsActive", "ChristmasManager.IsHallowSkinActive"}, 1},
        {"HallowThanksgivingSwitch", {"HallowManager.IsActive"}, 0},
        {"UsOtherSwitch", {"SummerDayActivityManager.IsUsaPlayer", "EasterDayManager.IsActive"}, 1},
        {"SpringFestivalSwitch", {"SpringFestivalManager.IsActive"}, 1},
        {"EasterDaySwitch", {"EasterDayManager.IsActive"}, 1},
        {"HallowPicSwitch", {"HallowManager.IsActive"}, 1},
    };
    Object& signs = *Template::Get("SeasonSigns")->Make(world.GetRoot());
    for (const auto& [rule, yes, look] : cases) {
        signs.SetActive(true);
        for (const auto& sign : signs.GetChildren()) EXPECT_EQ(GetLook(*sign), 0u) << sign->name;
        signs.SetActive(false);
        std::list<Entry> answers;
        for (const char* question : yes) answers.emplace_back(question, std::function([] { return true; }));
        signs.SetActive(true);
        EXPECT_EQ(GetLook(*signs.Find(rule)), look) << rule << " " << yes.front();
        signs.SetActive(false);
    }
}

TEST_F(SeasonsTest, SomeChangeWhileTheyAreSeen) {
    Object& signs = *Template::Get("SeasonSigns")->Make(world.GetRoot());
    signs.SetActive(true);
    {
        const Entry anniversary("AnniversaryManager.IsActive", std::function([] { return true; }));
        const Entry easter("EasterDayManager.IsActive", std::function([] { return true; }));
        Run(10.1f);
        EXPECT_EQ(GetLook(*signs.Find("AnniversarySwitch")), 1u);
        EXPECT_EQ(GetLook(*signs.Find("EasterDaySwitch")), 0u);
    }
    Seasons::Begin("christmas"); // which tells everybody
    EXPECT_EQ(GetLook(*signs.Find("ChristmasSnowWidget")), 1u);
    EXPECT_EQ(GetLook(*signs.Find("AnniversarySwitch")), 0u);
}

TEST_F(SeasonsTest, EachDressesTheWholeGame) {
    for (const std::string& season : Seasons::GetNames())
        for (const char* picture : {"boot", "game_bg", "node_normal", "node_locked", "garland", "title_dress",
                                    "fox_hat", "mascot_happy", "mascot_sad"}) {
            const Picture* const plain = Find(picture);
            Seasons::Begin(season);
            EXPECT_NE(Find(picture), plain) << season << " has no " << picture;
            Seasons::Begin("none");
            EXPECT_EQ(Find(picture), plain);
        }
}
