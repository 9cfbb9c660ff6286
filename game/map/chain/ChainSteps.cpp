// A table has the windows that may open by themselves when the player comes home, in their order. Before it stand the
// rules that only some of them need.
#include "game/app/levels/ProgressManager.h"
#include "game/app/levels/TreasureChestManager.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/windows/EventWindow.h"
#include "game/daily/chests/TreasureChestWindow.h"
#include "game/daily/gifts/FaceBookPrize.h"
#include "game/daily/gifts/FreeRewardManager.h"
#include "game/daily/sign/SevenDayPrize.h"
#include "game/daily/sign/WeekSignManager.h"
#include "game/daily/tasks/EveryDayActivityManager.h"
#include "game/daily/wheels/LuckDrawWindow.h"
#include "game/events/collect/jigsaw/PuzzleActivityManager.h"
#include "game/events/collect/keys/KeyActivityManager.h"
#include "game/events/collect/pumpkins/HallowCollectManager.h"
#include "game/events/collect/tournament/Tournament.h"
#include "game/levelflow/gold/GoldLevelManager.h"
#include "game/levelflow/start/PushLevelManager.h"
#include "game/map/chain/ChainStep.h"
#include "game/map/level/ZazeMap.h"
#include "game/platform/VideoReadyCache.h"
#include "game/shop/offers/GiftPackage.h"
#include "game/shop/piggy/PiggyBankManager.h"
#include "game/shop/rewards/ShowRewards.h"
#include "game/shop/videos/VideoCounter.h"
#include "game/shop/window/ShopWindow.h"

static std::string If(bool isDue, const ChainStep& step) { return isDue ? step.window : ""; }

std::string ChainStep::ChooseForEvent(const ChainStep& step) {
    return If(DatedEvent::Find(step.event)->CanAutoPop(), step);
}
void ChainStep::CountForEvent(const ChainStep& step) {
    if (DatedEvent* const event = DatedEvent::Find(step.event)) event->AddPopCount();
}
void ChainStep::OpenAlone(const std::string& window, const Callback<>& next) { EventWindow::Open(window, {}, next); }

// For managers that are no dated events.
template <class Manager>
static std::string ChooseFor(const ChainStep& step) {
    return If(Manager::GetInstance().CanAutoPop(), step);
}
template <class Manager>
static void CountFor(const ChainStep&) {
    Manager::GetInstance().AddPopCount();
}

// The chest opens when the player has reached its level. When there is no next chest, that level is 0.
static std::string ChooseChest(const ChainStep& step) {
    const int level = TreasureChestManager::GetInstance().GetNextChestLevel();
    return If(!GoldLevelManager::AreOpen() && level > 0 && GetReachedLevel() >= level, step);
}

// When the chest has been opened, it goes from the map, too.
static void OpenMapChest(const std::string&, const Callback<>& next) {
    ZazeMap* const map = ZazeMap::GetInstance();
    OpenChest(ChestKind::progressPrize, map ? Callback<>(map, &ZazeMap::RefreshLevelPoints) : Callback<>(), next);
}

static std::string ChooseGoldCoins(const ChainStep& step) {
    return If(GoldLevelManager::GetInstance().GetGoldCount() > 0, step);
}

// The coins are paid before the player sees them.
static void PayGoldCoins(const std::string&, const Callback<>& next) {
    GoldLevelManager& golds = GoldLevelManager::GetInstance();
    const Prize prize{.Coins = golds.GetGoldCount()};
    GrantPrize(prize);
    golds.SetGoldCount(0);
    ShowRewards(ListPrize(prize), next);
}

static std::string ChooseStreakTip(const ChainStep& step) {
    const PushLevelManager& streak = PushLevelManager::GetInstance();
    return If(streak.GetRemainingSeconds() >= 1 && !streak.HasTip(), step);
}

static std::string ChooseWeek(const ChainStep& step) {
    const WeekSignManager& week = WeekSignManager::GetInstance();
    return If(week.IsValid() && week.IsWeekOver(), step);
}

// The prizes that were left last week are shown over the shop, which shows the new week.
static void OpenNewWeek(const std::string& window, const Callback<>& next) {
    WeekSignManager& week = WeekSignManager::GetInstance();
    const std::vector<RewardItem> rewards = week.ClaimRewards();
    week.CheckExpiry();
    week.TryOpen();
    week.SignToday();
    ShopWindow::SetUIType(ShopTab::monthSign);
    EventWindow::Open(window, {}, next);
    if (!rewards.empty()) ShowRewards(rewards);
}

static std::string ChooseSignIn(const ChainStep& step) {
    VideoReadyCache::GetInstance().CheckVideoReady("defaultVideoType");
    SevenDayPrize& days = SevenDayPrize::GetInstance();
    return If(days.CanSignToday() && days.GetPopCount() <= 0, step);
}

static std::string ChooseGiftPackage(const ChainStep& step) {
    GiftPackage::GetInstance().ResetDailyCounters(1);
    return ChooseFor<GiftPackage>(step);
}

static std::string ChooseTask(const ChainStep& step) {
    return If(EveryDayActivityManager::GetInstance().HasPrizeToClaim(), step);
}

static std::string ChooseKeys(const ChainStep& step) {
    return If(KeyActivityManager::GetInstance().CanClaimPrize(), step);
}

static std::string ChoosePuzzle(const ChainStep& step) {
    return If(PuzzleActivityManager::GetInstance().HasClaimablePrize(), step);
}

// A jigsaw that begins is announced once more.
static std::string ChoosePuzzleNotice(const ChainStep& step) {
    return If(DatedEvent::Find(step.event)->CanAutoPop() || PuzzleActivityManager::GetInstance().CanAutoPop(), step);
}
static void CountPuzzleNotice(const ChainStep& step) {
    DatedEvent::Find(step.event)->AddPopCount();
    PuzzleActivityManager::GetInstance().AddPopCount();
}

// A player who hasn't taken part yet sees the window that tells about the tournament.
static std::string ChooseTournament(const ChainStep& step) {
    const Tournament& tournament = *FindEvent<Tournament>(step.event);
    const bool canPop = tournament.CanAutoPop();
    if (canPop && tournament.GetProgress() <= 0) return step.notice;
    return If(tournament.HasEndToShow() || tournament.CanClaimPersonalPrize() || canPop, step);
}

static std::string ChooseFreeReward(const ChainStep& step) {
    FreeRewardManager::GetInstance().RollOverDay();
    return ChooseFor<FreeRewardManager>(step);
}
static void CountFreeReward(const ChainStep&) {
    FreeRewardManager& gifts = FreeRewardManager::GetInstance();
    gifts.AddPopCount();
    NativeBridge::SetAdjustEvent("free_reward_shown");
    if (gifts.GetLockSeconds() < 0) NativeBridge::SetAdjustEvent("free_reward_offered");
}

static void CountPumpkins(const ChainStep&) {
    HallowCollectManager& pumpkins = HallowCollectManager::GetInstance();
    if (pumpkins.GetPopCount() <= 0) NativeBridge::SetAdjustEvent("hallow_collect_shown");
    pumpkins.MarkPopped();
}

static std::string ChoosePiggyBank(const ChainStep& step) {
    return PiggyBankManager::GetInstance().IsFull() ? ChooseFor<PiggyBankManager>(step) : "";
}

// The wheel can only be looked at when it opens by itself.
static void OpenLuckDraw(const std::string& window, const Callback<>& next) {
    EventWindow::Open(window, {}, next);
    if (LuckDrawWindow* const draw = LuckDrawWindow::GetInstance()) draw->ShowContinueOnly();
}

// The next one may begin at once.
static void ReopenEvent(const ChainStep& step) { DatedEvent::Find(step.event)->TryOpen(); }

std::span<const ChainStep> GetChainSteps() {
    using enum ChainStep::Limit;
    static const ChainStep steps[] = {
        {.window = "TreasureChestWindow", .limit = None, .choose = ChooseChest, .open = OpenMapChest},
        {.window = "MultiItemGetWindow", .limit = Uncounted, .choose = ChooseGoldCoins, .open = PayGoldCoins},
        {.window = "PushLvTipWindow_Prize",
         .limit = None,
         .choose = ChooseStreakTip,
         .book = [](const ChainStep&) { PushLevelManager::GetInstance().SetHasTip(); }},
        {.window = "ShopWindow", .limit = None, .choose = ChooseWeek, .open = OpenNewWeek},
        {.window = "SevenDayPrizeWindow", .choose = ChooseSignIn, .book = CountFor<SevenDayPrize>},
        {.window = "PinTuWindow", .event = "PuzzleActivityManager", .choose = ChoosePuzzle},
        {.window = "MotherDayPushLvWindow", .event = "MotherDayPushLvManager"},
        {.window = "MotherDayPushLvNoticeWindow", .event = "MotherDayPushLvNoticeManager"},
        {.window = "GiftBox_Lv_Window",
         .choose = [](const ChainStep& step) { return If(GiftBoxLv::CanShow(), step); },
         .book = [](const ChainStep&) { GiftBoxLv::MarkShown(); }},
        {.window = "GiftPackageWindow", .choose = ChooseGiftPackage, .book = CountFor<GiftPackage>},
        {.window = "FaceBookPrizeWindow", .choose = ChooseFor<FaceBookPrize>, .book = CountFor<FaceBookPrize>},
        {.window = "EveryDayActivityWindow",
         .button = "EveryDay",
         .choose = ChooseTask,
         .afterwards = [](const ChainStep&) { EveryDayActivityManager::GetInstance().TryStartToday(); }},
        {.window = "KeyActivityWindow",
         .button = "Key",
         .choose = ChooseKeys,
         .afterwards = [](const ChainStep&) { KeyActivityManager::GetInstance().TryOpen(); }},
        {.window = "SnowmanActivityWindow", .event = "SnowmanManager"},
        {.window = "SeriesPushLvWindow", .event = "SeriesPushLvManager", .afterwards = ReopenEvent},
        {.window = "PlantTreeWindow", .event = "PlantTreeManager"},
        {.window = "ThanksgivingSeriesWindow", .event = "ThanksgivingSeriesManager", .afterwards = ReopenEvent},
        {.window = "CollectActivityNoticeWindow", .event = "CollectActivityNoticeManager"},
        {.window = "GoldLevelNoticeWindow_Other", .event = "GoldLevelActivityNoticeManager"},
        {.window = "GoldLevelEntryWindow_Other", .event = "GoldLevelActivityManager"},
        {.window = "ThanksgivingCollectNoticeWindow", .event = "ThanksgivingCollectNoticeManager"},
        // The windows of tournaments count themselves.
        {.window = "CollectActivityWindow",
         .event = "CollectActivityManager",
         .notice = "CollectActivityNoticeWindow",
         .choose = ChooseTournament,
         .book = nullptr},
        {.window = "ThanksgivingCollectWindow",
         .event = "ThanksgivingCollectManager",
         .notice = "ThanksgivingCollectNoticeWindow",
         .choose = ChooseTournament,
         .book = nullptr},
        {.window = "ChristmasPackWindow", .event = "ChristmasPackManager"},
        {.window = "FreeRewardWindow", .choose = ChooseFreeReward, .book = CountFreeReward},
        {.window = "HallowPackWindow", .event = "HalloweenPackManager"},
        {.window = "HallowCollectWindow", .event = "HallowCollectManager", .book = CountPumpkins},
        {.window = "PiggyBankWindow", .choose = ChoosePiggyBank, .book = CountFor<PiggyBankManager>},
        {.window = "EasterEggWindow", .event = "EasterEggManager"},
        {.window = "EasterPushLvWindow", .event = "EasterPushLvManager"},
        {.window = "StarCollectActivityWindow",
         .event = "StarCollectActivityManager",
         .notice = "StarCollectNoticeWindow",
         .choose = ChooseTournament,
         .book = nullptr},
        {.window = "MotherDayPackWindow", .event = "MotherDayPackManager"},
        {.window = "MotherDayGiftWindow", .event = "MotherDayGiftManager"},
        {.window = "MotherDayCopyEntryWindow", .event = "MotherDayCopyManager"},
        {.window = "FatherDayPackWindow", .event = "FatherDayPackManager"},
        {.window = "ThanksgivingPackWindow", .event = "ThanksgivingPackManager"},
        {.window = "FatherDayGiftWindow", .event = "FatherDayGiftManager"},
        {.window = "ThanksgivingGiftWindow", .event = "ThanksgivingGiftManager"},
        {.window = "FatherDayCopyNoticeWindow", .event = "FatherDayCopyNoticeManager"},
        {.window = "FatherDayCopyEntryWindow", .event = "FatherDayCopyManager"},
        {.window = "SummerDayPackWindow", .event = "SummerDayPackManager"},
        {.window = "SummerDayCopyNoticeWindow", .event = "SummerDayCopyNoticeManager"},
        {.window = "SummerDayCopyEntryWindow", .event = "SummerDayCopyManager"},
        {.window = "PuzzleNoticeWindow",
         .event = "PuzzleActivityNoticeManager",
         .choose = ChoosePuzzleNotice,
         .book = CountPuzzleNotice},
        {.window = "SeriesPushLvNoticeWindow", .event = "SeriesPushLvNoticeManager"},
        {.window = "ThanksgivingSeriesNoticeWindow", .event = "ThanksgivingSeriesNoticeManager"},
        {.window = "LuckDrawNoticeWindow", .event = "LuckDrawNoticeManager"},
        {.window = "LuckDrawWindow", .event = "LuckDrawManager", .open = OpenLuckDraw},
    };
    return steps;
}
