// Whole runs through levels in their real scene: won, lost and quit.
#include "engine/base/Assets.h"
#include "engine/base/Random.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/native/SelfMaxSDK.h"
#include "game/autoplay/BoardText.h"
#include "game/board/GamePlay.h"
#include "game/board/level/LevelText.h"
#include "game/levelflow/end/LevelWin.h"
#include "game/platform/strategy/FeatureAndStrategyManager.h"
#include "tests/app/WindowTest.h"
#include "tests/platform/RecordingPlugin.h"

#include <fmt/format.h>
#include <unistd.h>

#include <fstream>

// Plays small levels in the real game scene, with the looks switched off, and checks what they
// leave in the player, the progress and the windows. The fixture writes level files to a folder of
// its own, puts that first among the asset roots, loads the scene and runs until the goals were
// shown. Tests then push the static game status to an end, run the world so that the game takes
// notice, and tap through what follows. LoadManagers stands for closing the game and starting it
// again.
class LevelRunTest : public WindowTest {
protected:
    LevelRunTest() {
        GamePlay::hasLooks = false;
        GamePlay::mGameStatus = {};
        MakeLevels(3);
        // The destructor takes away whatever root is first, so nothing may be put before this one
        // while a test runs.
        Assets::GetRoots().insert(Assets::GetRoots().begin(), folder);
        GamePlay::mLevelInfo = ProgressManager::GetInstance().GetLevel(0);
        LevelManager::SetToScene(SceneType::level_GamePlay);
        world.GetScenes().Load("GameScene");
        Run(7); // its goals were shown
    }
    // What was changed in statics would reach the next test of the same process. The game status
    // is not put back here, as the constructor clears it before loading the scene.
    ~LevelRunTest() override {
        GamePlay::hasLooks = true;
        GamePlay::mLevelInfo = nullptr;
        Assets::GetRoots().erase(Assets::GetRoots().begin());
        std::filesystem::remove_all(folder);
    }

    // Writes the same level under each number from 1 to count: 3 gives qv_level_0001 to
    // qv_level_0003. GetLevel counts from 0, so GetLevel(1) belongs to qv_level_0002.
    void MakeLevels(int count) const {
        std::filesystem::create_directories(folder / "LevelData");
        const LevelFile level = DrawLevel("moves 20\nscores 100 200 300\ngoal cube red 30\ndrop cube red 1\n"
                                          "drop cube blue 1\nboard\nr b r b\nr b r b\nr b r b\nr b r b\n");
        for (int number = 1; number <= count; ++number)
            std::ofstream(folder / "LevelData" / fmt::format("qv_level_{:04}", number)) << WriteLevelFile(level);
    }

    // Lowers the limit to the moves already made instead of making more; the two seconds give the
    // game time to offer further moves.
    void UseUpMoves() {
        status.mMoveLimit = status.mMovesUsed;
        Run(2);
    }
    void ReachGoals() {
        for (LevelTarget& target : GamePlay::GetInstance()->mTargetList)
            target.mCount = target.mArrived = target.mRequired;
    }
    void WinLevel(bool findsGift) {
        StartAdverts();
        Wait(121); // since the last gift
        GamePlay::GetInstance()->StartLevel(true);
        Run(7);
        if (findsGift) findGift(46, 45);
        Run(2);
        ReachGoals();
        Run(1.5f);
        Tap(Get("EndRocketWindow"), "Tap to skip");
    }

    // Set before the constructor's body runs, which needs it for MakeLevels. The process id keeps
    // tests that run side by side out of each other's files.
    const std::filesystem::path folder = testing::TempDir() + "levels-" + std::to_string(getpid());
    GameStatus& status = GamePlay::mGameStatus;
};

TEST_F(LevelRunTest, TheFirstLevelsFollowEachOther) {
    status.mMoveLimit = 3;
    ReachGoals();
    Run(12);
    Tap(Get("VictoryWindow"), "Next");
    Run(10);
    EXPECT_EQ(GamePlay::mLevelInfo->mIndex, 1);
    // The first level was cut to 3 moves, so 20 shows that the limit was set anew for the second.
    EXPECT_EQ(status.mMoveLimit, 20);
    EXPECT_FALSE(status.mResultShown);
    EXPECT_GE(ProgressManager::GetInstance().GetLevel(0)->mStars, 1);
    EXPECT_EQ(player.Live, 5);

    LoadManagers(); // killed and started again: nothing of the first is lost, but leaving the second costs a life
    EXPECT_EQ(ProgressManager::GetInstance().mCurrentLevel, 1);
    EXPECT_EQ(player.Live, 4);
}

TEST_F(LevelRunTest, EveryGameIsAnotherOneUnlessItsSeedIsTheSame) {
    const auto play = [&] {
        world.GetScenes().Load("GameScene");
        Run(7);
        GamePlay& game = *GamePlay::GetInstance();
        // The file fixes the board at the start, so only the cubes that fall in after these taps
        // can tell two games apart.
        for (const int x : {45, 46, 47, 48}) {
            game.TapCell({x, game.mBorder.mMinY});
            Run(2);
        }
        return DrawBoard(game);
    };
    SetFirstSeed(1);
    const std::string first = play(), second = play();
    SetFirstSeed(1);
    // No seed is set between the first two games, so they must differ; the third starts from 1
    // again, like the first.
    EXPECT_NE(first, second);
    EXPECT_EQ(first, play());
}

TEST_F(LevelRunTest, TellsWhoseDifficultyIsChanged) {
    RecordingPlugin plugin;
    auto& strategies = world.GetRoot().AddChild("strategies").Add<FeatureAndStrategyManager>();
    strategies.LoadTemplates();
    strategies.EvaluateStrategies();
    EXPECT_TRUE(FeatureAndStrategyManager::IsActive(StrategyId::no_ads_double)); // which changes no difficulty
    const auto isTold = [&](const std::string& mode) {
        GamePlay::GetInstance()->StartLevel(true);
        return std::ranges::count(plugin.TakeCalls(), "SetAbTestGameMode " + mode) == 1;
    };
    EXPECT_TRUE(isTold("001"));
    // The start after the fails still tells 001 and only the one behind it 002: a start tells the
    // mode as it stood before.
    for (int fails = 0; fails < 3; ++fails) strategies.AddFail();
    EXPECT_TRUE(isTold("001")) << "what held before the start";
    EXPECT_TRUE(isTold("002"));
}

TEST_F(LevelRunTest, ALevelWithoutMovesIsRefused) {
    LevelFile level = DrawLevel("moves 0\nscores 1 2 3\ngoal cube red 3\ndrop cube red 1\nboard\nr r\nr r\n");
    std::ofstream(folder / "LevelData/qv_level_0002") << WriteLevelFile(level);
    GamePlay::mLevelInfo = ProgressManager::GetInstance().GetLevel(1);
    bool isRefused = false;
    const Handler refused(onLevelRefused, [&] { isRefused = true; });
    // The world isn't run afterwards, so the refusal has to be raised before StartLevel returns.
    GamePlay::GetInstance()->StartLevel(true);
    EXPECT_TRUE(isRefused);
}

TEST_F(LevelRunTest, MoreMovesAreBoughtAndWhoDeclinesLosesOneLife) {
    player.Gold = 1000;
    UseUpMoves();
    Tap(Get("MovesUseOutWindow"), "Play on");
    Run(2);
    EXPECT_EQ(status.mMoveLimit - status.mMovesUsed, 5);
    EXPECT_FALSE(PanelHelper::IsShown("MovesUseOutWindow"));

    UseUpMoves();
    TapClose(Get("MovesUseOutWindow"));
    Run(3);
    EXPECT_TRUE(PanelHelper::IsShown("FailWindow"));
    EXPECT_EQ(player.Live, 4);
    EXPECT_EQ(GamePlay::mLevelInfo->mFailCount, 1);
    Tap(Get("FailWindow"), "Try again");
    Run(7);
    EXPECT_EQ(status.mMoveLimit, 20);
    EXPECT_FALSE(status.mResultShown);
    EXPECT_EQ(player.Live, 4);
}

// The gift is offered between the loss and its window.
TEST_F(LevelRunTest, ALossCostsOneLifeWhereverTheGameIsClosed) {
    const Handler gift(isGiftShown, [] { return true; });
    StartAdverts();
    int streaksLost = 0;
    const Handler streak(onLevelLost, [&] { ++streaksLost; });
    for (const bool isClosedAtTheGift : {true, false}) {
        player.Live = 5;
        streaksLost = 0;
        GamePlay::GetInstance()->StartLevel(true);
        Run(7);
        UseUpMoves();
        TapClose(Get("MovesUseOutWindow"));
        Run(3);
        if (!isClosedAtTheGift) {
            TapClose(Get("GiftBoxInGameToCoinWindow"));
            Run(1);
            EXPECT_TRUE(PanelHelper::IsShown("FailWindow"));
        }
        // In the first pass the gift's window is still open here, so the loss must be booked
        // before the gift is offered. In the second the loss is complete, and loading must not
        // take another life for it.
        players.Save();
        LoadManagers();
        EXPECT_EQ(player.Live, 4) << isClosedAtTheGift;
        EXPECT_EQ(streaksLost, 1) << isClosedAtTheGift;
    }
}

// Every third loss of a level leads to a pack, but not twice within ten minutes. Nothing is lost while it is offered, and
// whoever buys it goes on.
TEST_F(LevelRunTest, WhoLosesAgainAndAgainIsOfferedAPackFirst) {
    const auto giveUp = [&] {
        UseUpMoves();
        TapClose(Get("MovesUseOutWindow"));
        Run(2);
        return PanelHelper::IsShown("RelivePackWindow");
    };
    for (int losses = 0; losses < 9; ++losses) {
        SCOPED_TRACE(losses);
        player.Live = 5;
        EXPECT_EQ(GamePlay::mLevelInfo->mFailCount, losses);
        const bool isOffered = giveUp();
        // The fourth loss, with 3 counted before it, brings the pack. At 6 it would be due again,
        // but the passes between take well under ten minutes.
        EXPECT_EQ(isOffered, losses == 3);
        if (isOffered) {
            EXPECT_EQ(player.Live, 5);
            EXPECT_FALSE(PanelHelper::IsShown("FailWindow"));
            TapClose(Get("RelivePackWindow"));
            Run(2);
        }
        EXPECT_EQ(player.Live, 4);
        Tap(Get("FailWindow"), "Try again");
        Run(7);
    }

    answers.purchase = LocalChoice::yes;
    player.Live = 5;
    for (const auto& [price, coins] : {std::pair("USD 1.99", 400), {"USD 11.99", 2000}}) {
        SCOPED_TRACE(price);
        // Nine losses are counted by now, a multiple of three again, and 601 seconds put the last
        // offer more than ten minutes back. The first purchase averts the loss, so the count stays
        // at 9 and the second price finds the pack offered too.
        Wait(601);
        player.Gold = 0;
        EXPECT_TRUE(giveUp());
        Tap(Get("RelivePackWindow"), price);
        Run(1);
        EXPECT_FALSE(PanelHelper::IsShown("RelivePackWindow"));
        EXPECT_EQ(player.Gold, coins);
        Tap(Get("MovesUseOutWindow"), "Play on");
        Run(2);
        EXPECT_EQ(status.mMoveLimit - status.mMovesUsed, 5);
        EXPECT_EQ(player.Live, 5);
    }
}

// A gift that jumped off the board is offered again, for coins, before the stars. Whoever has seen an advert there sees no
// other one behind it.
TEST_F(LevelRunTest, AfterAWinItsGiftComesBeforeTheStars) {
    Reach(22);
    int adverts = 0;
    const Handler counter(onInterstitialShown, [&] { ++adverts; });
    const struct {
        const char* name;
        bool hasGift;
        float paid;
        const char* offer; // "" declines it, and none is there otherwise
        int coins, requests;
    } rows[] = {
        {"watches", true, 0, "Open!", 10, 0},
        {"declines", true, 0, "", 0, 1},
        {"has found none", false, 0, nullptr, 0, 1},
        {"has paid before", true, 0.99f, nullptr, 0, 1},
    };
    for (const auto& row : rows) {
        SCOPED_TRACE(row.name);
        adverts = 0;
        player.Gold = 0;
        player.UserTotalCash = row.paid;
        WinLevel(row.hasGift);
        EXPECT_EQ(PanelHelper::IsShown("GiftBoxInGameToCoinWindow"), row.offer != nullptr);
        EXPECT_EQ(PanelHelper::IsShown("VictoryWindow"), row.offer == nullptr);
        if (row.offer && *row.offer) {
            Tap(Get("GiftBoxInGameToCoinWindow"), row.offer);
            Run(1);
            PointerListener& coins = *Get("ItemGetWindow").GetAll<PointerListener>().front();
            coins.onClick(&coins.GetObject());
        } else if (row.offer) {
            TapClose(Get("GiftBoxInGameToCoinWindow"));
        }
        Run(4);
        EXPECT_TRUE(PanelHelper::IsShown("VictoryWindow"));
        EXPECT_EQ(player.Gold, row.coins);
        const int shown = adverts; // at every second request
        // Only every second request shows an advert. If the game has made one of its own, this one
        // completes the pair, and one advert is seen whichever half the game's was: 1 + 0 or 0 +
        // 1. If it has made none, this request alone must show nothing.
        NativeBridge::ShowInterstitialOnSuccess();
        Run(0.1f);
        EXPECT_EQ(shown + adverts, row.requests);
        // Left open, it would still be found in the next row, where the second expects only the
        // gift at first.
        PanelHelper::Close("VictoryWindow");
    }
}

TEST_F(LevelRunTest, WhoClosesTheGameAtTheGiftHasWon) {
    Reach(20);
    MakeLevels(21);
    GamePlay::mLevelInfo = ProgressManager::GetInstance().GetLevel(20);
    WinLevel(true);
    EXPECT_TRUE(PanelHelper::IsShown("GiftBoxInGameToCoinWindow"));
    LoadManagers();
    // The restart came before the stars were shown, so the win has to be booked from what was
    // kept: the current level goes from 20 to 21.
    BookKeptWin();
    EXPECT_EQ(ProgressManager::GetInstance().mCurrentLevel, 21);
}

TEST_F(LevelRunTest, QuittingCostsOneLifeWhateverTheBoardStillDoes) {
    GamePlay::GetInstance()->TapCell({46, 45}); // a column goes, and new cubes fall
    world.Tick();
    Tap(Open("QuitConfirmWindow"), "Quit");
    // The moves run out first and the goals are met after that, while the player has already quit.
    // Neither end may open its window, take a second life or move the progress on.
    UseUpMoves();
    ReachGoals();
    Run(5);
    EXPECT_EQ(player.Live, 4);
    EXPECT_FALSE(PanelHelper::IsShown("MovesUseOutWindow"));
    EXPECT_FALSE(PanelHelper::IsShown("VictoryWindow"));
    EXPECT_EQ(ProgressManager::GetInstance().mCurrentLevel, 0);
}
