// What was paid for with money, coins, a ticket, a video or a win is given once, whenever the game ends meanwhile. Each
// row is played to its end. Then the game starts again from all that lay on the disk on the way: the player has what he
// had before, or all that he gets; and after a video or in the store never what he had before.
#include "tests/GivenOnce.h"

#include "engine/picture/Animator.h"
#include "game/board/level/LevelText.h"
#include "game/daily/chests/WinPrize.h"
#include "game/daily/tasks/EveryDayActivityManager.h"
#include "game/events/collect/keys/KeyActivityManager.h"
#include "game/events/collect/tournament/Tournament.h"
#include "game/levelflow/gold/GoldLevelManager.h"
#include "game/minigames/SmallGameManager.h"
#include "game/shop/BuyPropWindow.h"
#include "game/shop/offers/GiftPackage.h"
#include "game/shop/piggy/PiggyBankManager.h"

namespace {

class GivenOnceTest : public GivenOnce {
protected:
    Play TakesStarChest() {
        return [this] {
            if (GetPlayer().CollectStarNum < PlayerDataManager::StarPrizeRequireNum) return;
            OpenChest(ChestKind::starPrize);
            for (const char* button : {"Open!", "Claim"}) {
                Run(4);
                GetLots() = Random(1);
                Tap(Get("TreasureChestWindow"), button);
            }
        };
    }
    Play FillsPiggyBank(int boughtBefore) {
        return [=, this] {
            Store::Get().SetInt("qv_KeyBuyCount_PiggyBankManager", boughtBefore);
            PiggyBankManager::GetInstance().TryOpen();
            PiggyBankManager::GetInstance().AddCoins(700);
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
};

} // namespace

TEST_F(GivenOnceTest, WhatTheStoreSells) {
    Check({
        {"piggy bank", "Progress_Piggy", FillsPiggyBank(0), {Taps("PiggyBankWindow", "USD 4.99")}},
        {"bundle", "HasBuyFirstPackInShop", Opens("ShopWindow"), {Taps("ShopWindow", "USD 1.99")}},
        {"today's offer",
         "CurrentProgress_GiftPackage",
         [this] {
             GiftPackage::GetInstance().Init();
             GiftPackage::GetInstance().GetRemainingSeconds(); // chooses it
             Opens("GiftPackageWindow")();
         },
         {Taps("GiftPackageWindow", "USD 1.99")}},
        {"pack before a hard level", "", Opens("HardPackWindow"), {Taps("HardPackWindow", "USD 2.99")}},
        {"pack for more moves", "", Opens("RelivePackWindow"), {Taps("RelivePackWindow", "USD 1.99")}},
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
             Taps("ShopWindow", "Gifts", 1)();
         },
         {Taps("ShopWindow", "USD 1.99")}},
    });
}

TEST_F(GivenOnceTest, WhatCostsCoinsTicketsOrVideos) {
    Check({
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
        {"coins for a video", "Count_GiftBoxLv", Opens("GiftBox_Lv_Window"), {Taps("GiftBox_Lv_Window", "Open!")}},
        {"coins after a level",
         "Count_GiftBoxInGame",
         Opens("GiftBoxInGameToCoinWindow"),
         {Taps("GiftBoxInGameToCoinWindow", "Open!")}},
        {"free coins", "Count_LvListAds", Opens("FreeCoinsWindow"), {Taps("FreeCoinsWindow", "Open!")}},
        {"gifts for videos", "FreeReward", Opens("FreeRewardWindow"), {Taps("FreeRewardWindow", "Free")}},
    });
}

TEST_F(GivenOnceTest, WhatIsUsedInALevelIsGone) {
    const Play enters = [this] {
        Load(ProgressManager::GetInstance().GetLevel(60));
        Opens("GameWindow")();
    };
    const Play strikes = [this] {
        onToolUsed(PropMode::hammer, Vec2(), CellPos());
        Pass(1);
    };
    const Play placesRocket = [this] {
        GamePlay::mStartBoosters = {{PrizeType::prop_RandomPosRocket, false, false}};
        Opens("StartPropWindow", 3)();
    };
    Check({{"hammer and rocket", "", enters, {strikes, placesRocket}}});
}

TEST_F(GivenOnceTest, WhatWaitsForThePlayer) {
    const Play signsIn = Taps("SevenDayPrizeWindow", "Claim");
    const Play opensEgg = [this] {
        DatedEvent::Find("EasterEggManager")->AddPopCount(); // as the map does
        Opens("EasterEggWindow")();
        Object& egg = Get("EasterEggWindow").GetAll<Animator>().front()->GetObject();
        egg.Get<PointerListener>()->onClick(&egg);
        Pass(5);
    };
    Check({
        {"sign-in", "TotalSign", OpensSignIn(), {All({signsIn, Taps("SevenDayPrizeWindow", "Double")})}},
        {"task",
         "HasGetPrizeCount_Every",
         FulfilsTask(),
         {Taps("EveryDayActivityWindow", "Claim"), Taps("EveryDayActivityWindow", "Free coins")}},
        {"egg",
         "GetPrizeCount_Easter EasterEggManager?",
         [] { DatedEvent::Find("EasterEggManager")->TryOpen(); },
         {opensEgg, Taps("EasterEggWindow", "Video")},
         "2021-03-30 12:00:00"},
        {"chest", "", OpensStarChest(), {Taps("TreasureChestWindow", "Claim")}},
        {"two chests",
         "",
         OpensStarChest(),
         {All({Taps("TreasureChestWindow", "Once more", 6), Taps("TreasureChestWindow", "Claim")})},
         "2026-01-01 12:00:00",
         TakesStarChest()},
        {"present for won levels",
         "_WinPrize",
         [] { Store::Get().SetInt("pimMap_KeyWinCount_WinPrize", 15); },
         {[this] {
             WinPrize::GetInstance().TryClaim({});
             Pass(1);
         }}},
        {"free piggy bank", "Progress_Piggy", FillsPiggyBank(4), {Taps("PiggyBankWindow", "Free")}},
        {"piggy bank for thieves",
         "Progress_Piggy PiggyBankProgress_CatchThief",
         All({[] { Store::Get().SetInt("qv_KeyPiggyBankProgress_CatchThiefManager", 15); }, FillsPiggyBank(0)}),
         {Taps("PiggyBankWindow", "Free")}},
    });
}

TEST_F(GivenOnceTest, WhatIsWon) {
    const Play winsLevel = [this] {
        GamePlay::GetInstance()->mTargetList[0].mCount = 5;
        GamePlay::mGameStatus.mMovesUsed = 17;
        Pass(20);
    };
    Check({
        {"level with a task",
         "WinCount Progress_Star CurrentProgress_Every",
         [this] {
             Store::Get().SetInt("pimMap_KeyCurrentID_EveryDayActivityManager", 0);
             Load(ProgressManager::GetInstance().GetLevel(60));
             EveryDayActivityManager::GetInstance().AddLevelCount(EveryDayTaskType::createRocket, 3, 0, 0);
         },
         {winsLevel}},
        {"level with bells",
         "KeyProgress_Collect",
         [this] {
             BellTournament& bells = *FindEvent<BellTournament>("CollectActivityManager");
             bells.TryOpen();
             Load(ProgressManager::GetInstance().GetLevel(60));
             bells.AddLevelCollect(10, 0, 0);
         },
         {winsLevel},
         "2021-07-05 12:00:00"},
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
        {"small game",
         "HasDone_Small",
         [] { SmallGameManager::GetInstance().mCurrentId = 0; },
         {Opens("SmallGameWinWindow"), Taps("SmallGameWinWindow", "Double")}},
        {"thief",
         "PiggyBankProgress_CatchThief",
         [] {
             Store::Get().SetInt("qv_KeyIsValid_CatchThiefManager", 1);
             Store::Get().SetInt("qv_KeyStartPos_CatchThiefManager", 50);
         },
         {Opens("CatchThiefEndWindow")}},
    });
}

// In each of these windows a prize waits once there is enough of what the event counts.
TEST_F(GivenOnceTest, WhatEventsCount) {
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
        const Play waits = [&] {
            if (DatedEvent* const event = DatedEvent::Find(row.manager)) event->TryOpen();
            else KeyActivityManager::GetInstance().TryOpen();
            Store::Get().SetInt(std::string(row.counter) + row.manager, row.count);
            Opens(row.window, 6)();
        };
        Check({{row.manager, row.manager, waits, {Taps(row.window, "Claim")}, row.time}});
    }
}
