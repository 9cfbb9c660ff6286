// Every event through its whole life. EventLives.txt says what the player does, whether the event is then open, which
// windows have opened by themselves, and below it what is stored in another way than before. "start" is a new start of
// the game, "home" leads on to the map, and "return" comes there without a start.
#include "engine/base/Random.h"
#include "game/app/Only.h"
#include "game/app/boot/LoadScene.h"
#include "game/app/levels/CurrentLevel.h"
#include "game/app/texts/LanguageManager.h"
#include "game/events/collect/jigsaw/PuzzleActivityManager.h"
#include "game/events/collect/pumpkins/HallowCollectManager.h"
#include "game/events/collect/snowman/SnowmanManager.h"
#include "game/events/collect/tournament/Tournament.h"
#include "game/events/collect/tree/PlantTreeManager.h"
#include "game/events/series/gifts/GiftManager.h"
#include "game/events/series/levels/SeriesLevels.h"
#include "game/events/series/path/LevelPath.h"
#include "game/events/series/streak/StreakManager.h"
#include "game/levelflow/end/LevelWin.h"
#include "game/map/chain/PopupChain.h"
#include "game/map/entry/MapRefresh.h"
#include "tests/app/WindowTest.h"

#include <fmt/format.h>

#include <fstream>
#include <sstream>

namespace {

class EventLifeTest : public WindowTest {
protected:
    EventLifeTest() { panels.GetObject().Destroy(); }

    // Answers each line with what came of it.
    std::string Live(const std::string& name, const std::string& line) {
        std::istringstream words(line);
        std::string action, what;
        words >> action >> what;
        int count = std::atoi(what.c_str());
        if (action == "start" || action == "home" || action == "return") {
            std::string time;
            words >> time;
            SetTime(what + " " + time);
            if (action != "return") Start(name);
            const std::string windows = action == "start" ? "" : ComeHome();
            return (Find(name).IsValid() ? "open" : "closed") + windows;
        }
        if (action == "claim") return Claim(Find(name)).IsEmpty() ? "nothing" : "paid";
        if (action == "buy") Find(name).OnPackBought();
        if (action == "lose") onLevelLost();
        if (action == "win")
            while (count-- > 0) Win(name);
        return "";
    }

    static DatedEvent& Find(const std::string& name) { return *DatedEvent::Find(name); }

    void Start(const std::string& name) {
        if (screen) screen->Destroy();
        world.Tick();
        ForgetManagers();
        Find(name).GetRow().unlockLevel = 0;
        screen = &world.GetRoot().AddChild("screen");
        screen->Add<PanelHelper>();
        LanguageManager::GetInstance().Load();
        onStart();
    }

    // The windows that open by themselves.
    std::string ComeHome() {
        RefreshFeatures();
        bool isFree = false;
        Object& home = world.GetRoot().AddChild("home");
        std::vector<ChainStep> steps; // others would come first, or use up the two windows that open by themselves
        for (const ChainStep& step : GetChainSteps())
            if (*step.event) steps.push_back(step);
        home.Add<PopupChain>().Begin({&home, [&] { isFree = true; }}, steps);
        std::string opened;
        while (!isFree) {
            const std::string window = GetOpenWindow();
            if (window.empty()) break;
            opened += ", " + window;
            Run(3); // a tree is watered by then
            PanelHelper::Close(window);
            Run(0.1f);
        }
        home.Destroy();
        EXPECT_TRUE(isFree);
        return opened;
    }

    std::string GetOpenWindow() const {
        for (const auto& window : screen->GetChildren())
            if (PanelHelper::IsShown(window->name)) return window->name;
        return "";
    }

    static void Win(const std::string& name) {
        if (auto* series = FindEvent<SeriesLevels>(name)) return series->SetLevelStars(series->GetCurrentIndex(), 1);
        ProgressManager& progress = ProgressManager::GetInstance();
        CurrentLevel::mLevelInfo = progress.GetLevel(progress.mCurrentLevel);
        if (auto* bells = FindEvent<BellTournament>(name)) {
            bells->ResetLevelCollect();
            bells->AddLevelCollect(10, 0, 0);
        }
        progress.SetStars(progress.mCurrentLevel, 1);
        LevelWin win{.stars = 1};
        onStarsWon(win.stars);
        onNewLevelWon(win);
        CurrentLevel::mLevelInfo = nullptr;
    }

    static Prize Claim(DatedEvent& event) {
        if (auto* gift = dynamic_cast<GiftManager*>(&event)) {
            const std::vector<Prize> prizes = gift->ClaimPrizes();
            return prizes.empty() ? Prize() : prizes[0];
        }
        if (auto* streak = dynamic_cast<StreakManager*>(&event)) return streak->ClaimPrize();
        if (auto* series = dynamic_cast<SeriesLevels*>(&event)) return series->ClaimPrize();
        if (auto* path = dynamic_cast<LevelPath*>(&event)) return path->ClaimPrize();
        if (auto* tree = dynamic_cast<PlantTreeManager*>(&event)) return {.Coins = tree->ClaimPrize()};
        if (auto* snowman = dynamic_cast<SnowmanManager*>(&event)) return snowman->ClaimStagePrize();
        if (auto* pumpkins = dynamic_cast<HallowCollectManager*>(&event)) return pumpkins->ClaimStagePrize();
        if (auto* tournament = dynamic_cast<Tournament*>(&event)) return tournament->ClaimPrizes();
        if (auto* puzzles = dynamic_cast<PuzzleActivityManager*>(&event)) {
            for (int step = 0; step < int(PuzzleActivityManager::Steps.size()); ++step)
                if (puzzles->CanClaimStep(step)) return puzzles->ClaimPrize(step);
            return {};
        }
        ADD_FAILURE() << "say here how " << event.GetName() << " pays";
        return {};
    }

    // Without what its keys share: "qv_KeyOpenStatus_SeriesPushLvManager_20200918" is called "OpenStatus_20200918".
    static std::map<std::string, std::string> GetStored(const std::string& prefix, const std::string& name) {
        std::map<std::string, std::string> stored;
        const std::string begin = prefix + "_Key", middle = "_" + name;
        for (const auto& [key, value] : Store::Get().GetAll()) {
            const std::size_t found = key.find(middle);
            if (found == key.npos || !std::set{'\0', '_'}.contains(key.c_str()[found + middle.size()])) continue;
            const std::string word = key.starts_with(begin) ? key.substr(begin.size(), found - begin.size()) : key;
            stored[word + key.substr(found + middle.size())] =
                std::visit([](const auto& plain) { return fmt::format("{}", plain); }, value);
        }
        return stored;
    }

    Object* screen = nullptr;
};

} // namespace

TEST_F(EventLifeTest, GoesAsWritten) {
    std::set<std::string> names;
    for (const DatedEvent* event : DatedEvent::GetAll()) names.insert(event->GetName());
    std::ifstream file("tests/events/EventLives.txt");
    for (std::string prefix, name, line; file >> prefix >> name && std::getline(file, line);) {
        names.erase(name);
        Store::Get().OpenInMemory();
        SetFirstSeed(1);
        const int unlockLevel = Find(name).GetRow().unlockLevel;
        std::string written, lived;
        std::map<std::string, std::string> before;
        while (std::getline(file, line) && !line.empty()) {
            written += line + "\n";
            if (line.starts_with(' ')) continue;
            const std::string action = line.substr(0, line.find("  ")), result = Live(name, action);
            lived += result.empty() ? action + "\n" : fmt::format("{:<26}  {}\n", action, result);
            std::string changes;
            for (const auto& [key, value] : GetStored(prefix, name))
                if (!before.contains(key) || before[key] != value) changes += fmt::format("  {}={}", key, value);
            if (!changes.empty()) lived += "  " + changes + "\n";
            before = GetStored(prefix, name);
        }
        Find(name).GetRow().unlockLevel = unlockLevel;
        EXPECT_EQ(written, lived) << name;
    }
    EXPECT_EQ(names, std::set<std::string>()) << "their lives aren't written yet";
}
