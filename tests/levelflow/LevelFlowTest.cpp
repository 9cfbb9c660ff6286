// From the preview to the stars: what the windows around a level take, give and start.
#include "game/app/DatedEvent.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/native/SelfMaxSDK.h"
#include "game/board/GamePlay.h"
#include "game/board/level/LevelText.h"
#include "game/daily/chests/WinPrize.h"
#include "game/events/series/levels/SeriesLevels.h"
#include "game/levelflow/end/AddMoves.h"
#include "game/levelflow/end/LevelWin.h"
#include "game/levelflow/end/MovesUseOutWindow.h"
#include "game/levelflow/guide/LevelGuide.h"
#include "game/levelflow/start/LevelPreviewWindow.h"
#include "game/levelflow/start/PushLevelManager.h"
#include "game/levelflow/start/StartBoosters.h"
#include "game/platform/GameInterfaceManager.h"
#include "game/shop/PurchaseGrant.h"
#include "game/shop/offers/GiftPackage.h"
#include "game/shop/offers/PackOffer.h"
#include "tests/app/OpenEvent.h"
#include "tests/app/WindowTest.h"

#include <gtest/gtest.h>

// A board without looks that no tap reaches, and the windows as the game has them.
class LevelFlowTest : public WindowTest {
protected:
    LevelFlowTest() {
        GamePlay::hasLooks = false;
        GamePlay::mGameStatus = {};
        game = &world.GetRoot().AddChild("board").Add<GamePlay>();
        Load(8);
    }
    ~LevelFlowTest() override {
        GamePlay::hasLooks = true;
        GamePlay::mLevelInfo = nullptr;
    }

    void Load(int index) {
        game->ClearBoard();
        GamePlay::mLevelInfo = ProgressManager::GetInstance().GetLevel(index);
        game->LoadLevel(DrawLevel("at 0 0\nmoves 20\nscores 100 200 300\n"
                                  "goal box 5\ndrop cube red 1\ndrop cube blue 1\nboard\n"
                                  "r b r b r b\nb r b r b r\nr b r b r b\nb r b r b r\nr b r b r b\nb r b r b r\n"));
        status.mBoardLocked = false;
    }
    static void TapSlot(Object& window, int slot) {
        Object& object = window.GetAll<StartBoosterSlot>()[std::size_t(slot)]->GetObject();
        object.Get<PointerListener>()->onClick(&object);
    }

    GamePlay* game = nullptr;
    GameStatus& status = GamePlay::mGameStatus;
};

TEST_F(LevelFlowTest, ThePreviewGivesTheFirstBoostersAndTakesThemAlong) {
    Reach(6);
    player.RandomPosRocket = 0;
    player.RandomPosBomb = 4;
    Object& window = Open("LevelPreviewWindow");
    window.Get<LevelPreviewWindow>()->SetLevel(*ProgressManager::GetInstance().GetLevel(6));
    EXPECT_EQ(player.RandomPosRocket, 1);
    EXPECT_EQ(player.RandomPosBomb, 4);
    TapSlot(window, 2);
    TapSlot(window, 0);
    players.mAc_Refresh(); // keeps what was chosen
    Tap(window, "Play");
    ASSERT_EQ(CurrentLevel::mStartBoosters.size(), 2u);
    EXPECT_EQ(CurrentLevel::mStartBoosters[0].PrizeType, PrizeType::prop_RandomPosRocket);
    EXPECT_EQ(CurrentLevel::mStartBoosters[1].PrizeType, PrizeType::prop_RandomPosBall);
    EXPECT_EQ(LevelManager::GetToScene(), SceneType::level_GamePlay);
}

TEST_F(LevelFlowTest, ALevelOfAnEventIsNotTheOneOfTheGameWithItsNumber) {
    Reach(16);
    for (int win = 0; win < 2; ++win) PushLevelManager::GetInstance().AddLevelWin();
    LevelInfo level = *ProgressManager::GetInstance().GetLevel(16);
    for (const bool isEvents : {false, true}) {
        if (isEvents) level.mSeries = "MotherDayCopyManager", level.mKind = LevelKind::mother_day_level;
        CurrentLevel::mStartBoosters.clear();
        Object& window = Open("LevelPreviewWindow");
        window.Get<LevelPreviewWindow>()->SetLevel(level);
        Tap(window, "Play");
        EXPECT_EQ(CurrentLevel::mStartBoosters.size(), isEvents ? 0u : 2u);
        LevelGuide::ShowLevelGuide();
        EXPECT_EQ(PanelHelper::IsShown("GuideWindow_FerrisWheel"), !isEvents);
        PanelHelper::Close("GuideWindow_FerrisWheel");
        Run(0.5f);
    }
    level = *ProgressManager::GetInstance().GetLevel(16);
    EXPECT_TRUE(GamePlay::IsCurrentLevel());
    level.mKind = LevelKind::gold_level;
    EXPECT_FALSE(GamePlay::IsCurrentLevel()) << "so giving it up doesn't ease the game's own";
}

TEST_F(LevelFlowTest, AVideoStartsItsLevelAlsoWhenThePreviewWasClosed) {
    LevelManager::SetToScene(SceneType::level_Main);
    LevelInfo& level = *ProgressManager::GetInstance().GetLevel(3);
    Open("LevelPreviewWindow").Get<LevelPreviewWindow>()->SetLevel(level);
    PanelHelper::Close("LevelPreviewWindow");
    onVideoWatched(VideoRewardKind::levelPreviewFreeProp);
    EXPECT_EQ(LevelManager::GetToScene(), SceneType::level_GamePlay);
    EXPECT_EQ(CurrentLevel::mLevelInfo, &level);
    EXPECT_TRUE(std::exchange(CurrentLevel::mAdStartBoosterPending, false)); // the first prize: three moves
}

TEST_F(LevelFlowTest, ThePrizeOfAVideoIsKeptUntilItIsOnTheBoard) {
    const auto countBoosters = [&] { return player.RandomPosRocket + player.RandomPosBomb + player.RandomPosBall; };
    for (const bool isOnTheBoard : {false, true}) {
        const int before = countBoosters();
        AddVideoPrize();
        if (isOnTheBoard) Open("StartPropWindow");
        Run(1);
        for (int start = 0; start < 2; ++start) KeepLostPrize();
        EXPECT_EQ(countBoosters() - before, isOnTheBoard ? 0 : 1);
    }
}

// The player taps on while the advert is still on its way.
TEST_F(LevelFlowTest, AVideoForALevelThatIsOverGivesABoosterForLater) {
    const auto countBoosters = [&] { return player.RandomPosRocket + player.RandomPosBomb + player.RandomPosBall; };
    Open("GameWindow");
    TapClose(Open("FailWindow"));
    status.mResultShown = true;
    for (const VideoRewardKind kind : {VideoRewardKind::failFreeProp, VideoRewardKind::giftBoxInGame_Prop}) {
        const int before = countBoosters();
        onVideoWatched(kind);
        EXPECT_EQ(countBoosters() - before, 1) << int(kind);
    }
}

TEST_F(LevelFlowTest, WithoutALifeNoLevelStarts) {
    player.Live = 0;
    Object& window = Open("FailWindow");
    Tap(window, "Try again");
    EXPECT_TRUE(PanelHelper::IsShown("BuyLiveWindow"));
    EXPECT_TRUE(PanelHelper::IsShown("FailWindow"));
    players.AddInfiniteLifeHours(1);
    Tap(window, "Try again");
    Run(0.3f);
    EXPECT_FALSE(PanelHelper::IsShown("FailWindow"));
}

TEST_F(LevelFlowTest, ChosenBoostersLandApartAndAreTakenFromTheStock) {
    player.RandomPosRocket = 1;
    player.RandomPosBomb = 0;
    CurrentLevel::mStartBoosters = {{PrizeType::prop_RandomPosRocket},
                                    {PrizeType::prop_RandomPosBomb, true, false},
                                    {PrizeType::prop_RandomPosBomb, true, true}};
    CurrentLevel::mAdStartBoosterPending = true;
    for (int starts = 0; starts < 2; ++starts) { // the second time nothing is chosen
        bool isDone = false;
        PanelHelper::Open("StartPropWindow", [&](Object& window) {
            window.Get<BaseWindow>()->SetOnClosed({&window, [&] { isDone = true; }});
        });
        Run(8);
        EXPECT_TRUE(isDone);
        EXPECT_EQ(player.RandomPosRocket, 0);
        EXPECT_EQ(player.RandomPosBomb, 0);
        EXPECT_EQ(status.mMoveLimit, 23);
        EXPECT_EQ(game->CountElementsOfKind(EItemType::rocket, true), 1);
        EXPECT_EQ(game->CountElementsOfKind(EItemType::bomb, true), 2);
        EXPECT_FALSE(PanelHelper::IsShown("StartPropWindow"));
    }
}

TEST_F(LevelFlowTest, OnlyBoostersThatStillFallKeepTapsFromTheBoard) {
    for (const bool hasBooster : {false, true}) {
        if (hasBooster) CurrentLevel::mStartBoosters = {{PrizeType::prop_RandomPosBomb, true, false}};
        Object& window = Open("StartPropWindow");
        EXPECT_EQ(window.HitTest(window.ToCanvas()) != nullptr, hasBooster);
        Run(2);
        EXPECT_FALSE(PanelHelper::IsShown("StartPropWindow"));
    }
}

TEST_F(LevelFlowTest, MovesThatAreLeftBecomeRockets) {
    status.mResultShown = status.mLevelWon = true;
    status.mMovesUsed = 17;
    int finished = 0;
    const auto open = [&] {
        PanelHelper::Open("EndRocketWindow", [&](Object& window) {
            window.Get<BaseWindow>()->SetOnClosed({&window, [&] { ++finished; }});
        });
    };
    open();
    Run(5.1f); // the last of three has landed
    EXPECT_EQ(status.mMoveLimit, 17);
    EXPECT_GE(status.mScore, 30);
    Run(20);
    EXPECT_EQ(finished, 1);
    EXPECT_EQ(game->CountElementsOfKind(EItemType::rocket, true), 0);

    // A tap earns what is still to come: here two moves, of which one is in the air.
    status.mMoveLimit = 19;
    open();
    Run(2.1f);
    const int score = status.mScore;
    Tap(Get("EndRocketWindow"), "Tap to skip");
    EXPECT_EQ(status.mScore - score, 200);
    EXPECT_EQ(status.mMoveLimit, 17);
    Run(5);
    EXPECT_EQ(finished, 2);
}

TEST_F(LevelFlowTest, AWinIsBookedOnce) {
    Reach(8);
    Load(8);
    status.mScore = 299;
    EXPECT_EQ(BookLevelWin().stars, 3);
    EXPECT_EQ(BookLevelWin().starsBefore, 0);
    EXPECT_EQ(ProgressManager::GetInstance().mCurrentLevel, 9);
    EXPECT_EQ(player.CollectStarNum, 3);
    EXPECT_EQ(CurrentLevel::mMapFromLevel, 8);
    EXPECT_EQ(CurrentLevel::mMapToLevel, 9);

    Load(8); // won again, and worse
    status.mScore = 0;
    EXPECT_EQ(BookLevelWin().stars, 1);
    EXPECT_EQ(ProgressManager::GetInstance().GetLevel(8)->mStars, 3);
    EXPECT_EQ(player.CollectStarNum, 3);
    EXPECT_EQ(WinPrize::GetInstance().GetWinCount(), 1);
}

TEST_F(LevelFlowTest, ALevelThatFollowsInPlaceShowsItsOwnWin) {
    Reach(30);
    DatedEvent& draw = *DatedEvent::Find("LuckDrawManager");
    draw.GetRow().unlockLevel = 0;
    SetTime("2021-07-03 12:00:00");
    draw.TryOpen();
    for (const char* wins : {"1/5", "2/5"}) {
        Load(GetReachedLevel());
        Object& window = Open("VictoryWindow");
        EXPECT_TRUE(Says(window, wins));
        TapClose(window);
        Run(0.5f);
    }
}

TEST_F(LevelFlowTest, NoAdvertCoversTheQuestionThatNextHasOpenedEarly) {
    int adverts = 0;
    const Handler counter(onInterstitialShown, [&] { ++adverts; });
    SelfMaxSDK::GetInstance().InitSdk();
    Run(0.1f);
    Reach(40);
    NativeBridge::ShowInterstitialOnFail(); // the next one would come
    player.RateTipLevel = 1;
    Load(40);
    status.mScore = 300;
    Tap(Open("VictoryWindow"), "Next");
    Run(3);
    EXPECT_TRUE(PanelHelper::IsShown("RatingWindow"));
    EXPECT_EQ(adverts, 0);
}

TEST_F(LevelFlowTest, WhoClosesTheGameWhileTheLastRocketsFlyHasWon) {
    Reach(8);
    status.mScore = 150;
    status.mMovesUsed = 19; // the last one is worth 100
    Open("EndRocketWindow");
    for (int start = 0; start < 2; ++start) {
        LoadManagers();
        EXPECT_EQ(ProgressManager::GetInstance().mCurrentLevel, 8 + start);
        BookKeptWin();
        EXPECT_EQ(ProgressManager::GetInstance().mCurrentLevel, 9);
        EXPECT_EQ(player.CollectStarNum, 2);
    }

    SeriesLevels& series = *FindEvent<SeriesLevels>("MotherDayCopyManager");
    series.Init();
    GamePlay::mLevelInfo = series.GetLevel(4);
    PanelHelper::Close("EndRocketWindow");
    Open("EndRocketWindow");
    EXPECT_EQ(series.GetCurrentIndex(), 5);
}

// The levels of events have numbers of their own: losing the first one makes the game's first level no easier.
TEST_F(LevelFlowTest, ALostLevelOfAnEventCountsOnlyThere) {
    SeriesLevels& series = *FindEvent<SeriesLevels>("MotherDayCopyManager");
    series.Init();
    GamePlay::mLevelInfo = series.GetLevel(0);
    EXPECT_FALSE(GamePlay::IsCurrentLevel());
    game->ShowFailWindow();
    EXPECT_EQ(ProgressManager::GetInstance().GetLevel(0)->mFailCount, 0);
}

class OutOfMovesTest : public LevelFlowTest {
protected:
    OutOfMovesTest() {
        player.Gold = 1000;
        ShowOffer(1);
    }
    void ShowOffer(int count) {
        status.mResultShown = true;
        status.mMovesOutOfferCount = count;
        PanelHelper::Open("MovesUseOutWindow");
        Run(1.1f);
        window = &Get("MovesUseOutWindow");
    }
    Object* window = nullptr;
};

TEST_F(OutOfMovesTest, TwoTapsPayOnceAndClosingThenLosesNothing) {
    Tap(*window, "Play on");
    Tap(*window, "Play on");
    TapClose(*window);
    EXPECT_EQ(player.Gold, 1000 - MovesUseOutWindow::Price);
    EXPECT_EQ(status.mMoveLimit, 25);
    Run(1.2f);
    EXPECT_FALSE(PanelHelper::IsShown("MovesUseOutWindow"));
    EXPECT_FALSE(status.mResultShown);
    EXPECT_FALSE(status.mMovesOutOfferDone);

    ShowOffer(2);
    Tap(*window, "Play on");
    Run(4);
    EXPECT_EQ(player.Gold, 1000 - 3 * MovesUseOutWindow::Price);
    EXPECT_EQ(game->CountElementsOfKind(EItemType::rocket, true), 1);
}

// A bundle lies beside the offer, too.
TEST_F(OutOfMovesTest, WhoBuysThePackInsteadOfGivingUpGoesOn) {
    Reach(40);
    player.Gold = 0;
    for (int start = 0; start < 2; ++start) GiftPackage::GetInstance().Init();
    panels.CloseWindow("MovesUseOutWindow");
    ShowOffer(1);
    EXPECT_TRUE(Says(*window, "USD 1.99"));
    GamePlay::mLevelInfo->mFailCount = 3;
    TapClose(*window);
    Run(2);
    answers.purchase = LocalChoice::yes;
    Tap(Get("RelivePackWindow"), "USD 1.99");
    Run(2);
    EXPECT_FALSE(PanelHelper::IsShown("RelivePackWindow"));
    EXPECT_TRUE(PanelHelper::IsOnTop(Get("MultiItemGetWindow")));
    EXPECT_EQ(PackOffer::Relive().GetPack().CommodityId, 45) << "the next one's turn";
    Tap(Get("MovesUseOutWindow"), "Play on");
    EXPECT_EQ(status.mMoveLimit, 25);
}

TEST_F(OutOfMovesTest, MovesThatArePaidForAfterGivingUpBecomeCoins) {
    player.Gold = 0;
    TapClose(*window);
    Run(1.2f);
    EXPECT_TRUE(status.mMovesOutOfferDone);
    PurchaseGrant::Grant(33);
    EXPECT_EQ(status.mMoveLimit, 20);
    EXPECT_EQ(player.Gold, MovesUseOutWindow::Price);
    EXPECT_FLOAT_EQ(player.UserTotalCash, 0.99f);
}

TEST_F(OutOfMovesTest, TheOfferWaitsForTheStore) {
    player.Gold = 0;
    panels.CloseWindow("MovesUseOutWindow");
    ShowOffer(1);
    answers.purchase = LocalChoice::no;
    Tap(*window, "USD 0.99");
    EXPECT_TRUE(PanelHelper::IsShown("BuyBlockWindow"));
    Run(0.1f);
    EXPECT_FALSE(PanelHelper::IsShown("BuyBlockWindow"));
    EXPECT_EQ(status.mMoveLimit, 20);

    answers.purchase = LocalChoice::yes;
    Tap(*window, "USD 0.99");
    Run(0.1f);
    EXPECT_EQ(status.mMoveLimit, 25);
    EXPECT_FLOAT_EQ(player.UserTotalCash, 0.99f);
}

// With the coins from the shop he may still choose.
TEST_F(OutOfMovesTest, TheOfferStaysAsItIsWhileThePlayerShops) {
    panels.CloseWindow("MovesUseOutWindow");
    player.Gold = 0;
    ShowOffer(1);
    EXPECT_TRUE(Says(*window, "You'll lose a life."));
    PurchaseGrant::Grant(7); // with unlimited lives
    Run(1);
    EXPECT_FALSE(Says(*window, "You'll lose a life."));
    EXPECT_TRUE(Says(*window, "USD 0.99"));
    Tap(*window, "Play on");
    EXPECT_EQ(status.mMoveLimit, 25);
}

TEST_F(OutOfMovesTest, AGiftBundleBringsTheCoinsThatLack) {
    panels.CloseWindow("MovesUseOutWindow");
    player.Gold = 0;
    Reach(30);
    for (int start = 0; start < 2; ++start) GiftPackage::GetInstance().Init();
    ShowOffer(1);
    EXPECT_FALSE(Says(*window, "See the board")); // the bundle lies there
    Tap(*window, "USD 1.99");
    Run(1);
    EXPECT_TRUE(PanelHelper::IsShown("MultiItemGetWindow"));
    Tap(*window, "Play on");
    EXPECT_EQ(status.mMoveLimit, 25);
}

TEST_F(OutOfMovesTest, FiveVideosADayBringMovesAndOneToWhoHasPaid) {
    AddMoves& videos = AddMoves::GetInstance();
    for (int day = 0; day < 2; ++day) {
        videos.ResetIfNewDay();
        for (int video = 0; video < 5; ++video) {
            EXPECT_TRUE(videos.CanWatchVideo(false)) << video;
            EXPECT_EQ(videos.CanWatchVideo(true), video == 0) << video;
            videos.AddVideoCount();
            videos.ResetIfNewDay();
        }
        EXPECT_FALSE(videos.CanWatchVideo(false));
        Wait(86400);
    }
}

TEST_F(OutOfMovesTest, WhoWouldLoseMoreThanALifeIsShownWhat) {
    panels.CloseWindow("MovesUseOutWindow");
    Reach(20);
    Load(20);
    OpenEvent("CollectActivityManager");
    for (int x = 0; x < 2; ++x) {
        PushLevelManager::GetInstance().AddLevelWin();
        game->GetItemAt(x, 0)->mHasBell = true;
        game->HitCell(x, 0);
    }
    ShowOffer(1);
    const auto showsCrown = [&] {
        const auto images = window->GetAll<Image>();
        return (*std::ranges::find(images, "crown_2", &Image::picture))->GetObject().IsShown();
    };
    EXPECT_FALSE(showsCrown());
    TapClose(*window);
    Run(1.2f);
    EXPECT_TRUE(showsCrown());
    EXPECT_TRUE(Says(*window, "+2")); // bells
    TapClose(*window);
    Run(2);
    EXPECT_FALSE(PanelHelper::IsShown("MovesUseOutWindow"));

    Load(20); // without the bells
    ShowOffer(1);
    TapClose(*window);
    Run(1.2f);
    EXPECT_TRUE(showsCrown());
    EXPECT_FALSE(Says(*window, "+2"));
}

TEST_F(OutOfMovesTest, ATapBesideTheOfferShowsTheBoardAndTheNextOneTheOffer) {
    PointerListener& around = *window->GetAll<PointerListener>().front();
    for (const bool isOffered : {false, true}) {
        around.onClick(&around.GetObject());
        Run(0.5f);
        EXPECT_EQ(Says(*window, "Play on"), isOffered);
        EXPECT_EQ(Says(*window, "Tap to go back"), !isOffered);
    }
}
