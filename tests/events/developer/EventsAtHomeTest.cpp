// Every event that a script begins shows itself when the player comes home: a window opens by itself, or a button is
// there. Whatever he taps in it, he is home again in the end.
#include "engine/developer/Driver.h"
#include "engine/scene/Scenes.h"
#include "game/app/DatedEvent.h"
#include "game/app/levels/CurrentLevel.h"
#include "game/app/player/SummerDayActivityManager.h"
#include "game/app/widgets/Label.h"
#include "game/events/series/levels/SeriesLevels.h"
#include "game/map/chain/ChainStep.h"
#include "game/map/home/HomeButtonInfo.h"
#include "tests/app/WindowTest.h"

#include <array>

namespace {

struct EventsAtHomeTest : WindowTest {
    EventsAtHomeTest() {
        world.SetCanvasSize({720, 1280});
        StartAdverts();
    }

    // Gives the windows that opened on the way, until nothing lies above the home screen.
    std::string ComeHome(LevelInfo* from = nullptr) {
        CurrentLevel::mLevelInfo = from;
        world.GetScenes().Load("MapScene");
        std::string opened;
        for (int taps = 0; taps < 20; ++taps) {
            Run(3);
            Object* const window = GetTopWindow();
            if (!window) break;
            if (!opened.ends_with(window->name + " ")) opened += window->name + " ";
            TapOnwards(*window);
        }
        return opened;
    }

    static Object* GetTopWindow() {
        Object* top = nullptr;
        for (const auto& window : PanelHelper::GetInstance()->GetObject().GetChildren())
            if (window->IsShown() && window->name != "MainWindow" && window->name != "PropCollectWindow")
                top = window.get();
        return top;
    }

    // The way out, if there is one; otherwise whatever takes a tap.
    void TapOnwards(Object& window) {
        Object* best = &window;
        std::size_t bestRank = 9;
        for (PointerListener* listener : window.GetAll<PointerListener>()) {
            Object& button = listener->GetObject();
            const std::size_t rank = GetRank(button);
            if (rank < bestRank && world.GetRoot().HitTest(button.ToCanvas()) == &button)
                best = &button, bestRank = rank;
        }
        world.Tap(best->ToCanvas());
    }
    static std::size_t GetRank(Object& button) {
        const std::array ways{"Close", "No, thanks", "Continue", "Claim"};
        const Image* const image = button.Get<Image>();
        if (image && image->picture == "button_close") return 0;
        for (const Text* text : button.GetAll<Text>())
            if (const auto way = std::ranges::find(ways, text->text); way != ways.end())
                return std::size_t(way - ways.begin());
        return ways.size();
    }

    bool IsFree() { // nothing lies above home, and it hears the back key
        if (GetTopWindow()) return false;
        world.GetInput().Type({Key::Back, ""});
        world.Tick();
        return PanelHelper::IsShown("ExitConfirmWindow");
    }

    // A jigsaw has no window of its own before it has pieces: what announces it opens again.
    static bool IsSeen(const std::string& event, const std::string& opened) {
        const std::string notice = Replace(event, "Manager", "NoticeManager");
        for (const ChainStep& step : GetChainSteps())
            for (const char* window : {step.window, step.notice})
                if ((step.event == event || step.event == notice) && *window && opened.find(window) != opened.npos)
                    return true;
        return std::ranges::any_of(GetHomeButtons(), [&](const HomeButtonInfo& button) {
            return button.event == event && !button.GetCaption().empty();
        });
    }
};

} // namespace

TEST_F(EventsAtHomeTest, EachShowsItselfAndLeadsBackHome) {
    for (DatedEvent* const dated : DatedEvent::GetAll()) {
        const std::string event = dated->GetName();
        Store::Get().OpenInMemory();
        LoadManagers();
        const int unlockLevel = dated->GetRow().unlockLevel;
        EXPECT_EQ(DriverCommand::Do(world, "event " + event), "");
        std::string opened;
        for (int visits = 0; visits < 3 && !IsSeen(event, opened); ++visits) { // two windows are enough for each
            opened += ComeHome();
            EXPECT_TRUE(IsFree()) << event << ": " << opened;
        }
        EXPECT_TRUE(IsSeen(event, opened)) << event << ": " << opened;
        dated->GetRow().unlockLevel = unlockLevel;
    }
}

TEST_F(EventsAtHomeTest, PlayersInTheUsHaveTheWindowsThatTheySeeInstead) {
    Store::Get().SetInt("KeyIsUSA_SummerDayActivityManager", 1);
    for (const auto& [name, made] : Template::GetAll()) {
        const std::string seen = SummerDayActivityManager::ForPlayer(name);
        EXPECT_TRUE(Template::Get(seen)) << seen;
    }
}

TEST_F(EventsAtHomeTest, AfterALevelOfASeriesThePlayerGoesOnThere) {
    for (const std::string name : {"MotherDayCopyManager", "FatherDayCopyManager", "SummerDayCopyManager"}) {
        SeriesLevels& series = *FindEvent<SeriesLevels>(name);
        const int unlockLevel = series.GetRow().unlockLevel;
        DriverCommand::Do(world, "event " + name);
        ComeHome();
        series.SetLevelStars(0, 3);
        EXPECT_EQ(ComeHome(series.GetLevel(0)), series.GetWindow() + " ");
        EXPECT_TRUE(IsFree()) << name;
        series.GetRow().unlockLevel = unlockLevel;
    }
}
