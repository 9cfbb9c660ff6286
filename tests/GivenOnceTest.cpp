// What was paid for with money, coins, a ticket, a video or a win is given once, whenever the game ends meanwhile. Each
// row is played to its end. Then the game starts again from all that lay on the disk on the way: the player has what he
// had before, or all that he gets; and after a video or in the store never what he had before.
#include "engine/picture/Animator.h"
#include "game/app/DatedEvent.h"
#include "game/app/Only.h"
#include "game/app/boot/StartOrder.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/native/SelfMaxSDK.h"
#include "game/app/player/Lots.h"
#include "game/app/texts/LanguageManager.h"
#include "game/board/GamePlay.h"
#include "game/board/level/LevelText.h"
#include "game/board/records/CollectItemType.h"
#include "game/board/records/EveryDayTaskType.h"
#include "game/daily/chests/WinPrize.h"
#include "game/map/gold/GoldLevelManager.h"
#include "game/minigames/SmallGameManager.h"
#include "game/platform/GameInterfaceManager.h"
#include "game/shop/BuyPropWindow.h"
#include "tests/app/WindowTest.h"

#include <fmt/format.h>

#include <unistd.h>

#include <sstream>

namespace {

class GivenOnceTest : public WindowTest {
protected:
    using Play = std::function<void()>;

    GivenOnceTest() {
        panels.GetObject().Destroy(); // each start has its own
        GamePlay::hasLooks = false;
    }
    ~GivenOnceTest() override {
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
        TellAll(StartOrder);
        Tell("GameInterfaceManager.TakeWaitingAnswers");
        Run(0.1f);
    }
    void StartAnew(DateTime now) { // with sixty levels won
        std::filesystem::remove_all(folder);
        DateTime::SetNow(now);
        SetFirstSeed(1);
        Start(folder / "game");
        for (int level = 0; level < 60; ++level) ProgressManager::GetInstance().SetStars(level, 3);
        world.Tick();
        Start(folder / "game");
    }

    static PlayerData& GetPlayer() { return PlayerDataManager::GetInstance().GetPlayerData(); }

    // All that the player owns, and what the store knows under these words. Of "EasterEggManager.CanAutoPop", the answer.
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
            if (word.find('.') != word.npos) all += fmt::format(", {} {}", word, Ask<bool>(word));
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

    // Each offer is played from the end of the one before. What waits for the player is taken at the next start.
    void Check(
        const char* marks, const Play& prepare, const std::vector<Play>& offers, DateTime now,
        const Play& takeWaiting = [] {}) {
        StartAnew(now);
        states.clear();
        tick = 0;
        prepare();
        PlayerDataManager::GetInstance().Save();
        stored.clear();
        Pass(0.02f);
        std::vector<std::vector<State>> played{std::exchange(states, {})};
        for (const Play& offer : offers) {
            isPaid = false;
            offer();
            played.push_back(std::exchange(states, {}));
        }
        const auto getOutcome = [&](const State& state) {
            DateTime::SetNow(now.AddDays(1));
            Start(state.copy);
            takeWaiting();
            return Describe(marks);
        };
        std::string before = getOutcome(played[0].back());
        for (std::size_t offer = 1; offer < played.size(); ++offer) {
            ASSERT_FALSE(played[offer].empty());
            const std::string after = getOutcome(played[offer].back());
            EXPECT_NE(before, after);
            for (const State& state : played[offer]) {
                const std::string outcome = getOutcome(state), due = state.isPaid ? after : before;
                EXPECT_EQ(outcome, outcome == after ? after : due) << "offer " << offer << ", tick " << state.tick;
            }
            before = after;
        }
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

    void EndOnLastPicture() { // of a video that was asked for just now
        Run(0.7f);
        EXPECT_NE(Store::Get().GetString("GameInterfaceManager_EarnedVideos"), "");
        answers.delay = 0;
        Start(folder / "game");
    }

    Play OpensStarChest() {
        return [this] {
            GetPlayer().CollectStarNum = 23;
            Open("TreasureChestWindow");
            Tell("TreasureChestWindow.Setup", 1, Callback<>(), Callback<>());
            Pass(1.5f);
            Taps("TreasureChestWindow", "Open!", 4)();
        };
    }
    Play TakesStarChest() {
        return [this] {
            if (GetPlayer().CollectStarNum < PlayerDataManager::StarPrizeRequireNum) return;
            Open("TreasureChestWindow");
            Tell("TreasureChestWindow.Setup", 1, Callback<>(), Callback<>());
            for (const char* button : {"Open!", "Claim"}) {
                Run(4);
                GetLots() = Random(1);
                Tap(Get("TreasureChestWindow"), button);
            }
        };
    }
    Play FulfilsTask() {
        return [this] {
            Store::Get().SetInt("pimMap_KeyCurrentID_EveryDayActivityManager", 3);
            Store::Get().SetInt("pimMap_KeyCurrentProgress_EveryDayActivityManager", 4);
            Opens("EveryDayActivityWindow")();
        };
    }
    Play FillsPiggyBank(int boughtBefore) {
        return [=, this] {
            Store::Get().SetInt("qv_KeyBuyCount_PiggyBankManager", boughtBefore);
            Tell("PiggyBankManager.TryOpen");
            Tell("PiggyBankManager.AddCoins", 700);
            Opens("PiggyBankWindow")();
        };
    }

    void Load(LevelInfo* level) {
        GamePlay& game = screen->AddChild("board").Add<GamePlay>();
        GamePlay::mLevelInfo = level;
        game.LoadLevel(DrawLevel("at 0 0\nmoves 20\nscores 100 200 300\ngoal box 5\ndrop cube red 1\nboard\n"
                                 "r b r b\nb r b r\nr b r b\nb r b r\n"));
        GamePlay::mGameStatus.mBoardLocked = false;
    }

    const std::filesystem::path folder = testing::TempDir() + "once" + std::to_string(getpid());
    Object* screen = nullptr;
    Store::Values stored;
    std::vector<State> states;
    int tick = 0;
    bool isPaid = false;
};

} // namespace

TEST_F(GivenOnceTest, WheneverTheGameEnds) {
    const Play signsIn = Taps("SevenDayPrizeWindow", "Claim");
    const Play winsLevel = [this] {
        GamePlay::GetInstance()->mTargetList[0].mCount = 5;
        GamePlay::mGameStatus.mMovesUsed = 17;
        Pass(20);
    };
    const Play opensEgg = [this] {
        Tell("EasterEggManager.AddPopCount"); // as the map does
        Opens("EasterEggWindow")();
        Object& egg = Get("EasterEggWindow").GetAll<Animator>().front()->GetObject();
        egg.Get<PointerListener>()->onClick(&egg);
        Pass(5);
    };
    const struct {
        const char *name, *marks;
        Play prepare;
        std::vector<Play> offers;
        const char* time = "2026-01-01 12:00:00";
        Play takeWaiting = [] {};
    } rows[] = {
        {"wheel", "", Opens("TurnTableWindow"), {Taps("TurnTableWindow", "Spin!", 20)}},
        {"wheel for a video",
         "AdsCountInDay_Turn",
         Opens("TurnTableWindow"),
         {Taps("TurnTableWindow", "Free spin", 20)}},
        {"lucky draw",
         "TicketNum AdsCount_Luck",
         [this] {
             DatedEvent::Find("LuckDrawManager")->TryOpen();
             Store::Get().SetInt("qv_KeyTicketNum_LuckDrawManager", 1);
             Opens("LuckDrawWindow")();
         },
         {Taps("LuckDrawWindow", "Spin!", 20)},
         "2021-07-03 12:00:00"},
        {"chest", "", OpensStarChest(), {Taps("TreasureChestWindow", "Claim")}},
        {"two chests",
         "",
         OpensStarChest(),
         {All({Taps("TreasureChestWindow", "Once more", 6), Taps("TreasureChestWindow", "Claim")})},
         "2026-01-01 12:00:00",
         TakesStarChest()},
        {"sign-in",
         "TotalSign",
         Opens("SevenDayPrizeWindow", 2),
         {All({signsIn, Taps("SevenDayPrizeWindow", "Double")})}},
        {"task",
         "HasGetPrizeCount_Every",
         FulfilsTask(),
         {Taps("EveryDayActivityWindow", "Claim"), Taps("EveryDayActivityWindow", "Free coins")}},
        {"piggy bank", "Progress_Piggy", FillsPiggyBank(0), {Taps("PiggyBankWindow", "USD 4.99")}},
        {"free piggy bank", "Progress_Piggy", FillsPiggyBank(4), {Taps("PiggyBankWindow", "Free")}},
        {"bundle", "HasBuyFirstPackInShop", Opens("ShopWindow"), {Taps("ShopWindow", "USD 1.99")}},
        {"today's offer",
         "CurrentProgress_GiftPackage",
         [this] {
             Tell("GiftPackage.Init");
             Ask<int>("GiftPackage.GetRemainingSeconds");
             Opens("GiftPackageWindow")();
         },
         {Taps("GiftPackageWindow", "USD 1.99")}},
        {"pack before a hard level",
         "hard_lv_pack_index",
         Opens("HardPackWindow"),
         {Taps("HardPackWindow", "USD 2.99")}},
        {"pack for more moves", "relive_pack_index", Opens("RelivePackWindow"), {Taps("RelivePackWindow", "USD 1.99")}},
        {"pack of an event",
         "",
         [this] {
             DatedEvent::Find("FatherDayPackManager")->TryOpen();
             Opens("FatherDayPackWindow")();
         },
         {Taps("FatherDayPackWindow", "USD 1.99")},
         "2021-04-01 12:00:00"},
        {"weekly pass",
         "HasBuy_WeekSign",
         [this] {
             Open("ShopWindow");
             Taps("ShopWindow", "Gift", 1)();
         },
         {Taps("ShopWindow", "USD 1.99")}},
        {"lives for coins",
         "",
         [this] {
             GetPlayer().Live = 2;
             Opens("BuyLiveWindow")();
         },
         {Taps("BuyLiveWindow", "100")}},
        {"boosters for coins",
         "",
         [this] {
             Open("BuyPropWindow").Get<BuyPropWindow>()->SetProp(PrizeType::prop_RandomPosRocket, {});
             Pass(1);
         },
         {Taps("BuyPropWindow", "Buy")}},
        {"coins for a video", "Count_GiftBoxLv", Opens("GiftBox_Lv_Window"), {Taps("GiftBox_Lv_Window", "Open!")}},
        {"coins after a level",
         "Count_GiftBoxInGame",
         Opens("GiftBoxInGameToCoinWindow"),
         {Taps("GiftBoxInGameToCoinWindow", "Open!")}},
        {"coins after the shop", "Count_LvListAds", Opens("FreeCoinsWindow"), {Taps("FreeCoinsWindow", "Open!")}},
        {"gifts for videos", "FreeReward", Opens("FreeRewardWindow"), {Taps("FreeRewardWindow", "Free")}},
        {"egg",
         "GetPrizeCount_Easter EasterEggManager.CanAutoPop",
         [] { DatedEvent::Find("EasterEggManager")->TryOpen(); },
         {opensEgg, Taps("EasterEggWindow", "Open!")},
         "2021-03-30 12:00:00"},
        {"present for won levels",
         "_WinPrize",
         [] { Store::Get().SetInt("pimMap_KeyWinCount_WinPrize", 15); },
         {[this] {
             WinPrize::GetInstance().TryClaim({});
             Pass(1);
         }}},
        {"thief",
         "PiggyBankProgress_CatchThief",
         [] {
             Store::Get().SetInt("qv_KeyIsValid_CatchThiefManager", 1);
             Store::Get().SetInt("qv_KeyStartPos_CatchThiefManager", 50);
         },
         {Opens("CatchThiefEndWindow")}},
        {"small game",
         "HasDone_Small",
         [] { SmallGameManager::GetInstance().mCurrentId = 0; },
         {Opens("SmallGameWinWindow"), Taps("SmallGameWinWindow", "Double")}},
        {"gold level",
         "GoldNum",
         [this] {
             Load(GoldLevelManager::GetInstance().GetGoldLevel(59));
             GamePlay::GetInstance()->mTargetList = {
                 {.mItemType = EItemType::gold_element, .mCount = 100, .mRequired = 150}};
         },
         {[this] {
              GamePlay::mGameStatus.mMovesUsed = 20;
              Pass(3);
          },
          Taps("GoldLevelVictoryWindow", "Double")}},
        {"level with a task",
         "WinCount Progress_Star CurrentProgress_Every",
         [this] {
             Store::Get().SetInt("pimMap_KeyCurrentID_EveryDayActivityManager", 0);
             Load(ProgressManager::GetInstance().GetLevel(60));
             Tell("EveryDayActivityManager.AddLevelCount", EveryDayTaskType::createRocket, 3, 0, 0);
         },
         {winsLevel}},
        {"level with bells",
         "KeyProgress_Collect",
         [this] {
             DatedEvent::Find("CollectActivityManager")->TryOpen();
             Load(ProgressManager::GetInstance().GetLevel(60));
             Tell("CollectActivityManager.AddLevelCollect", CollectItemType::bell, 10, 0, 0);
         },
         {winsLevel},
         "2021-07-05 12:00:00"},
    };
    std::map<DatedEvent*, int> unlockLevels;
    for (DatedEvent* const event : DatedEvent::GetAll())
        unlockLevels[event] = std::exchange(event->GetRow().unlockLevel, 0);
    for (const auto& row : rows) {
        SCOPED_TRACE(row.name);
        Check(row.marks, row.prepare, row.offers, *DateTime::Parse(row.time), row.takeWaiting);
    }
    for (const auto& [event, level] : unlockLevels) event->GetRow().unlockLevel = level;
}

// In each of these windows a prize waits once there is enough of what the event counts.
TEST_F(GivenOnceTest, AlsoForThePrizesOfEvents) {
    const struct {
        const char *manager, *counter;
        int count;
        const char *window, *time;
    } rows[] = {
        {"KeyActivityManager", "pimMap_KeyProgress_", 10, "KeyActivityWindow", "2026-01-03 12:00:00"},
        {"SeriesPushLvManager", "qv_KeyProgress_", 5, "SeriesPushLvWindow", "2020-10-26 12:00:00"},
        {"EasterPushLvManager", "pimMap_KeyStartLv_", 30, "EasterPushLvWindow", "2021-03-30 12:00:00"},
        {"SnowmanManager", "qv_KeyProgressInCurStage_", 3, "SnowmanActivityWindow", "2020-12-22 12:00:00"},
        {"HallowCollectManager", "pimMap_KeyProgress_", 10, "HallowCollectWindow", "2026-10-31 12:00:00"},
        {"PlantTreeManager", "wq_KeyTreeProgress_", 14, "PlantTreeWindow", "2021-03-07 12:00:00"},
        {"CollectActivityManager", "qv_KeyProgress_", 100, "CollectActivityWindow", "2021-07-05 12:00:00"},
    };
    for (const auto& row : rows) {
        SCOPED_TRACE(row.manager);
        DatedEvent* const event = DatedEvent::Find(row.manager);
        const int unlockLevel = event ? std::exchange(event->GetRow().unlockLevel, 0) : 0;
        const Play waits = [&] {
            Tell(std::string(row.manager) + ".TryOpen");
            Store::Get().SetInt(std::string(row.counter) + row.manager, row.count);
            Opens(row.window, 6)();
        };
        Check(row.manager, waits, {Taps(row.window, "Claim")}, *DateTime::Parse(row.time));
        if (event) event->GetRow().unlockLevel = unlockLevel;
    }
}

// It takes a moment to come, and who has tapped something else by then, gone on to a level, or ended the game on the
// advert's last picture, has watched it all the same.
TEST_F(GivenOnceTest, AlsoForALateVideo) {
    const auto opensDraw = [this] {
        DatedEvent::Find("LuckDrawManager")->TryOpen();
        Opens("LuckDrawWindow")();
    };
    const struct {
        const char *window, *video, *other;
        Play prepare;
        const char* gets;
        const char* time = "2026-01-01 12:00:00";
    } rows[] = {
        {"TreasureChestWindow", "Once more", "Claim", OpensStarChest(), "120 coins, 1 1 1 tools, 1 1 3 boosters"},
        {"SevenDayPrizeWindow", "Double", "No, thanks",
         All({Opens("SevenDayPrizeWindow", 2), Taps("SevenDayPrizeWindow", "Claim")}), "120 coins"},
        {"EveryDayActivityWindow", "Free coins", "No, thanks",
         All({FulfilsTask(), Taps("EveryDayActivityWindow", "Claim")}), "195 coins"},
        {"GiftBox_Lv_Window", "Open!", "", Opens("GiftBox_Lv_Window"), "110 coins"},
        {"TurnTableWindow", "Free spin", "", Opens("TurnTableWindow"),
         "100 coins, 1 1 1 tools, 1 1 1 boosters, 10 lives"},
        {"LuckDrawWindow", "Free", "", opensDraw, "100 coins, 1 1 2 tools", "2021-07-03 12:00:00"},
        {"SmallGameWinWindow", "Double", "Collect",
         [this] {
             SmallGameManager::GetInstance().mCurrentId = 0;
             Opens("SmallGameWinWindow")();
         },
         "200 coins"},
    };
    DatedEvent::Find("LuckDrawManager")->GetRow().unlockLevel = 0;
    for (const auto& row : rows)
        for (const std::string then : {"hidden", "gone", "ended"}) {
            SCOPED_TRACE(fmt::format("{}, {}", row.window, then));
            StartAnew(*DateTime::Parse(row.time));
            row.prepare();
            answers.delay = 0.5f;
            Tap(Get(row.window), row.video);
            if (*row.other) Tap(Get(row.window), row.other);
            else PanelHelper::Close(row.window);
            if (then == "gone") ChangeScene();
            if (then == "ended") EndOnLastPicture();
            GetLots() = Random(1);
            Run(5);
            answers.delay = 0;
            EXPECT_EQ(Describe("").substr(0, std::strlen(row.gets)), row.gets);
        }
}

// What belongs to a level or a window becomes something that can be kept.
TEST_F(GivenOnceTest, AlsoForAVideoWhoseLevelIsGone) {
    using enum VideoRewardKind;
    const struct {
        VideoRewardKind kind;
        const char* gets;
    } rows[] = {
        {levelPreviewFreeProp, "100 coins, 1 1 1 tools, 1 2 1 boosters"},
        {failFreeProp, "100 coins, 1 1 1 tools, 1 2 1 boosters"},
        {replayWatchAd, "100 coins, 1 1 1 tools, 1 2 1 boosters"},
        {fail_3_ads, "100 coins, 1 1 1 tools, 1 2 1 boosters"},
        {giftBoxInGame_Prop, "100 coins, 1 1 1 tools, 1 2 1 boosters"},
        {watchAdsToAddMoves, "200 coins"},
        {watchAdsToAddLive, "100 coins, 1 1 1 tools, 1 1 1 boosters, 6 lives"},
        {freeCoin_ShopUI, "110 coins"},
        {freeCoin_LvUI, "110 coins"},
    };
    for (const auto& row : rows) {
        SCOPED_TRACE(int(row.kind));
        StartAnew(noon);
        GameInterfaceManager::GetInstance().SetVideoRewardKind(row.kind);
        answers.delay = 0.5f;
        GameInterfaceManager::GetInstance().PlayVideo("");
        GameInterfaceManager::GetInstance().SetVideoRewardKind(eventCoins); // a late tap, while the advert appears
        EndOnLastPicture();
        EXPECT_EQ(Describe("").substr(0, std::strlen(row.gets)), row.gets);
    }
}
