// A game that may end at any moment: what the player has then, and after the next start.
#pragma once

#include "game/app/DatedEvent.h"
#include "game/app/Only.h"
#include "game/app/boot/LoadScene.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/native/SelfMaxSDK.h"
#include "game/app/player/Lots.h"
#include "game/app/texts/LanguageManager.h"
#include "game/board/GamePlay.h"
#include "game/daily/chests/TreasureChestWindow.h"
#include "game/daily/sign/SevenDayPrize.h"
#include "tests/app/WindowTest.h"

#include <fmt/format.h>

#include <unistd.h>

#include <sstream>

class GivenOnce : public WindowTest {
protected:
    using Play = std::function<void()>;

    GivenOnce() {
        panels.GetObject().Destroy(); // each start has its own
        GamePlay::hasLooks = false;
        for (DatedEvent* const event : DatedEvent::GetAll()) event->GetRow().unlockLevel = 0; // open to everybody
    }
    ~GivenOnce() override {
        GamePlay::hasLooks = true;
        GamePlay::mLevelInfo = nullptr;
        Store::Get().OpenInMemory();
        std::filesystem::remove_all(folder);
    }

    void ChangeScene() {
        if (screen) screen->Destroy();
        world.Tick();
        screen = &world.GetRoot().AddChild("screen");
        screen->Add<PanelHelper>();
    }
    void Start(const std::filesystem::path& data) {
        ChangeScene();
        ForgetManagers();
        GamePlay::mLevelInfo = nullptr;
        ASSERT_TRUE(Store::Get().Open(data));
        SelfMaxSDK::GetInstance().InitSdk();
        NativeBridge::InitSDK();
        LanguageManager::GetInstance().Load();
        GetLots() = Random(1);
        onStart();
        Run(0.1f);
    }
    void StartAnew(DateTime now) { // with sixty levels won
        std::filesystem::remove_all(folder);
        DateTime::SetNow(now);
        SetFirstSeed(1);
        Start(folder / "game");
        ProgressManager::GetInstance().Reach(60);
        world.Tick();
        Start(folder / "game");
    }

    static PlayerData& GetPlayer() { return PlayerDataManager::GetInstance().GetPlayerData(); }

    // All that the player owns, and what the store knows under these words. Of "EasterEggManager?", whether it pops up.
    static std::string Describe(const std::string& marks) {
        const PlayerData& own = GetPlayer();
        const auto from = Store::Get().GetDate("wq_KeyLiveInfiniteStartTime_PlayerDataManager"),
                   until = Store::Get().GetDate("pimMap_KeyLiveInfiniteTime");
        const std::int64_t unlimited = from && until ? *until - *from : 0; // some begin only at the next start
        std::string all =
            fmt::format("{} coins, {} {} {} tools, {} {} {} boosters, {} lives and {} minutes, {} stars, {} of levels",
                        int(own.Gold), int(own.HammerNum), int(own.CrossRocketNum), int(own.FerrisWheelNum),
                        int(own.RandomPosRocket), int(own.RandomPosBomb), int(own.RandomPosBall), own.Live,
                        unlimited > 0 ? (unlimited + 300) / 600 * 10 : 0, own.CollectStarNum,
                        ProgressManager::GetInstance().GetTotalStars());
        std::istringstream words(marks);
        for (std::string word; words >> word;) {
            if (word.ends_with('?'))
                all += fmt::format(", {} {}", word, DatedEvent::Find(word.substr(0, word.size() - 1))->CanAutoPop());
            for (const auto& [key, value] : Store::Get().GetAll())
                if (key.find(word) != key.npos)
                    all += std::visit([&](const auto& plain) { return fmt::format(", {} {}", word, plain); }, value);
        }
        return all;
    }

    struct State { // of the disk
        std::filesystem::path copy;
        int tick;
        bool isPaid; // a video was watched, be it that its advert is still open, or the store has the money
    };

    void Pass(float seconds) {
        for (std::int64_t ticks = World::ToTicks(seconds); ticks > 0; --ticks, ++tick) {
            GetLots() = Random(1); // a prize that is only drawn at the next start is the same
            world.Tick();
            for (const char* owed : {"GameInterfaceManager_EarnedVideos", "LocalPlugin_Paid"})
                isPaid |= !Store::Get().GetString(owed).empty();
            if (std::exchange(stored, Store::Get().GetAll()) != stored) Keep();
        }
    }
    void Keep() {
        const std::filesystem::path copy = folder / std::to_string(tick);
        std::filesystem::create_directories(copy);
        for (const char* file : {"player.db", "player.db-wal"})
            std::filesystem::copy_file(folder / "game" / file, copy / file);
        states.push_back({copy, tick, isPaid});
    }

    // Each offer is played from the end of the one before.
    struct Row {
        std::string name, marks;
        Play prepare;
        std::vector<Play> offers;
        const char* time = "2026-01-01 12:00:00";
        Play takeWaiting = [] {}; // what waits for the player at the next start
    };
    void Check(const std::vector<Row>& rows) {
        for (const Row& row : rows) {
            SCOPED_TRACE(row.name);
            Check(row);
        }
    }
    void Check(const Row& row) {
        const auto played = PlayAll(row);
        std::string before = GetOutcome(row, played[0].back());
        for (std::size_t offer = 1; offer < played.size(); ++offer) {
            ASSERT_FALSE(played[offer].empty());
            const std::string after = GetOutcome(row, played[offer].back());
            EXPECT_NE(before, after);
            for (const State& state : played[offer]) {
                const std::string outcome = GetOutcome(row, state), due = state.isPaid ? after : before;
                EXPECT_EQ(outcome, outcome == after ? after : due) << "offer " << offer << ", tick " << state.tick;
            }
            before = after;
        }
    }
    std::vector<std::vector<State>> PlayAll(const Row& row) { // first what lay on the disk before the first offer
        StartAnew(*DateTime::Parse(row.time));
        states.clear();
        tick = 0;
        row.prepare();
        PlayerDataManager::GetInstance().Save();
        stored.clear();
        Pass(0.02f);
        std::vector<std::vector<State>> played{std::exchange(states, {})};
        for (const Play& offer : row.offers) {
            isPaid = false;
            offer();
            played.push_back(std::exchange(states, {}));
        }
        return played;
    }
    std::string GetOutcome(const Row& row, const State& state) {
        DateTime::SetNow(DateTime::Parse(row.time)->AddDays(1));
        Start(state.copy);
        row.takeWaiting();
        return Describe(row.marks);
    }

    Play Opens(const char* window, float seconds = 1) {
        return [=, this] {
            Open(window);
            Pass(seconds);
        };
    }
    Play Taps(const char* window, const char* label, float seconds = 5) {
        return [=, this] {
            Tap(Get(window), label);
            Pass(seconds);
        };
    }
    static Play All(const std::vector<Play>& steps) {
        return [=] {
            for (const Play& step : steps) step();
        };
    }

    Play OpensSignIn() { // as home does, which the player has entered twice
        return [this] {
            for (int entry = 0; entry < 2; ++entry) SevenDayPrize::GetInstance().AddMapEntryCount();
            EXPECT_TRUE(SevenDayPrize::GetInstance().CanSignToday());
            Opens("SevenDayPrizeWindow", 2)();
        };
    }
    Play OpensStarChest() {
        return [this] {
            GetPlayer().CollectStarNum = 23;
            OpenChest(ChestKind::starPrize);
            Pass(1.5f);
            Taps("TreasureChestWindow", "Open!", 4)();
        };
    }
    Play FulfilsTask() {
        return [this] {
            Store::Get().SetInt("pimMap_KeyCurrentID_EveryDayActivityManager", 3);
            Store::Get().SetInt("pimMap_KeyCurrentProgress_EveryDayActivityManager", 4);
            Opens("EveryDayActivityWindow")();
        };
    }
    const std::filesystem::path folder = testing::TempDir() + "once" + std::to_string(getpid());
    Object* screen = nullptr;
    Store::Values stored;
    std::vector<State> states;
    int tick = 0;
    bool isPaid = false;
};
