// What is seen in which season.

#include "engine/picture/Pictures.h"
#include "game/app/decor/Seasons.h"
#include "tests/app/OpenEvent.h"
#include "tests/app/WindowTest.h"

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
    using enum Season;
    const struct {
        const char* rule;
        std::vector<Season> on;
        std::size_t look;
        std::function<void()> alsoBegin = [] {};
    } cases[] = {
        {"AnniversarySwitch", {anniversary}, 1},
        {"AnniversaryEffectWindow", {anniversary}, 1},
        {"ChristmasSnowWidget", {christmas}, 1},
        {"ChristmasSnowWidget", {witches}, 0},
        {"VictoryBottomWidgetSwitch", {}, 1, [] { OpenEvent("SnowmanManager"); }},
        {"HallowThanksgivingSwitch", {witches}, 1},
        {"HallowThanksgivingSwitch", {thanksgiving}, 2},
        {"HallowThanksgivingSwitch", {thanksgiving, witches}, 1},
        {"HallowThanksgivingSwitch", {halloween}, 0},
        {"UsOtherSwitch", {easter}, 1, [] { Store::Get().SetInt("KeyIsUSA_SummerDayActivityManager", 1); }},
        {"SpringFestivalSwitch", {spring}, 1},
        {"EasterDaySwitch", {easter}, 1},
        {"HallowPicSwitch", {halloween}, 1},
    };
    Object& signs = *Template::Get("SeasonSigns")->Make(world.GetRoot());
    for (const auto& [rule, on, look, alsoBegin] : cases) {
        signs.SetActive(true);
        for (const auto& sign : signs.GetChildren()) EXPECT_EQ(GetLook(*sign), 0u) << sign->name;
        signs.SetActive(false);
        Seasons::TurnOn(on);
        alsoBegin();
        signs.SetActive(true);
        EXPECT_EQ(GetLook(*signs.Find(rule)), look) << rule;
        signs.SetActive(false);
        Seasons::TurnOn({});
        Store::Get().OpenInMemory();
    }
}

TEST_F(SeasonsTest, SomeChangeWhileTheyAreSeen) {
    Object& signs = *Template::Get("SeasonSigns")->Make(world.GetRoot());
    signs.SetActive(true);
    Seasons::TurnOn({Season::anniversary, Season::easter});
    Run(10.1f);
    EXPECT_EQ(GetLook(*signs.Find("AnniversarySwitch")), 1u);
    EXPECT_EQ(GetLook(*signs.Find("EasterDaySwitch")), 0u);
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
