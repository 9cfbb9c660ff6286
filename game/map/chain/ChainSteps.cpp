// A table has the windows that may open by themselves when the player comes home, in their order. Before it stand the
// rules that only some of them need.
#include "game/app/Named.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/player/RewardItem.h"
#include "game/app/player/ShowRewards.h"
#include "game/app/player/SummerDayActivityManager.h"
#include "game/app/windows/EventWindow.h"
#include "game/levelflow/gold/GoldLevelManager.h"
#include "game/map/chain/ChainStep.h"
#include "game/map/level/ZazeMap.h"
#include "game/platform/VideoReadyCache.h"
#include "game/shop/offers/GiftPackage.h"
#include "game/shop/window/ShopWindow.h"

#include <vector>

static bool AskManager(const ChainStep& step, const char* question) {
    return question && Ask<bool>(std::string(step.manager) + "." + question);
}

static int AskCount(const ChainStep& step, const char* question) {
    return Ask<int>(std::string(step.manager) + "." + question);
}

void ChainStep::Tell(const char* operation) const {
    if (operation) ::Tell(std::string(manager) + "." + operation);
}

std::string ChainStep::Choose() const {
    if (choose) return choose(*this);
    if (!AskManager(*this, due) && !AskManager(*this, alsoDue)) return "";
    return SummerDayActivityManager::ForPlayer(window);
}

void ChainStep::Show(const std::string& chosen, const Callback<>& next) const {
    if (open) open(*this, chosen, next);
    else EventWindow::Open(chosen, {}, next);
}

static std::string If(bool isDue, const ChainStep& step) { return isDue ? step.window : ""; }

// The chest opens when the player has reached its level. When there is no next chest, that level is 0.
static std::string ChooseChest(const ChainStep& step) {
    const int level = AskCount(step, "GetNextChestLevel");
    return If(!Ask<bool>("GoldLevelActivityManager.IsValid") && level > 0 && GetReachedLevel() >= level, step);
}

// When the chest has been opened, it goes from the map, too.
static void OpenChest(const ChainStep&, const std::string& window, const Callback<>& next) {
    static constexpr int progressPrize = 0;
    ZazeMap* const map = ZazeMap::GetInstance();
    const Callback<> opened = map ? Callback<>(map, &ZazeMap::RefreshLevelPoints) : Callback<>();
    EventWindow::Open(window);
    Tell("TreasureChestWindow.Setup", progressPrize, opened, next);
}

static std::string ChooseGoldCoins(const ChainStep& step) { return If(AskCount(step, "GetGoldCount") > 0, step); }

// The coins are paid before the player sees them.
static void PayGoldCoins(const ChainStep& step, const std::string&, const Callback<>& next) {
    const Prize prize{.Coins = AskCount(step, "GetGoldCount")};
    GrantPrize(prize);
    GoldLevelManager::GetInstance().SetGoldCount(0);
    ShowRewards(ListPrize(prize), next);
}

static std::string ChooseStreakTip(const ChainStep& step) {
    return If(AskCount(step, "GetRemainingSeconds") >= 1 && !AskManager(step, "HasTip"), step);
}

static std::string ChooseWeek(const ChainStep& step) {
    return If(AskManager(step, "IsValid") && AskManager(step, "IsWeekOver"), step);
}

// The prizes that were left last week are shown over the shop, which shows the new week.
static void OpenNewWeek(const ChainStep& step, const std::string& window, const Callback<>& next) {
    const auto rewards = Ask<std::vector<RewardItem>>("WeekSignManager.ClaimRewards");
    for (const char* operation : {"CheckExpiry", "TryOpen", "SignToday"}) step.Tell(operation);
    ShopWindow::SetUIType(ShopTab::monthSign);
    EventWindow::Open(window, {}, next);
    if (!rewards.empty()) ShowRewards(rewards);
}

static std::string ChooseSignIn(const ChainStep& step) {
    VideoReadyCache::GetInstance().CheckVideoReady("defaultVideoType");
    return If(AskManager(step, "CanSignToday") && AskCount(step, "GetPopCount") <= 0, step);
}

static void OpenSignIn(const ChainStep& step, const std::string& window, const Callback<>& next) {
    EventWindow::Open(window, {}, next);
    step.Tell("AddPopCount");
}

static std::string ChooseGiftBox(const ChainStep& step) {
    step.Tell("ResetDailyCount");
    return If(AskManager(step, "CanShow"), step);
}

static std::string ChooseGiftPackage(const ChainStep& step) {
    GiftPackage::GetInstance().ResetDailyCounters(1);
    return If(AskManager(step, "CanAutoPop"), step);
}

// A player who hasn't taken part yet sees the window that tells about the tournament.
static std::string ChooseTournament(const ChainStep& step) {
    const bool canPop = AskManager(step, "CanAutoPop");
    if (canPop && AskCount(step, "GetProgress") <= 0) return step.notice;
    return If(AskManager(step, "HasEndToShow") || AskManager(step, step.alsoDue) || canPop, step);
}

static std::string ChooseTree(const ChainStep& step) {
    return If(AskManager(step, "CanAutoPop") || AskManager(step, "CanWater") || AskManager(step, "CanClaimPrize"),
              step);
}

static std::string ChooseFreeReward(const ChainStep& step) {
    step.Tell("RollOverDay");
    return If(AskManager(step, "CanAutoPop"), step);
}

static void OpenFreeReward(const ChainStep& step, const std::string& window, const Callback<>& next) {
    NativeBridge::SetAdjustEvent("free_reward_shown");
    if (AskCount(step, "GetLockSeconds") < 0) NativeBridge::SetAdjustEvent("free_reward_offered");
    EventWindow::Open(window, {}, next);
}

static void OpenPumpkins(const ChainStep& step, const std::string& window, const Callback<>& next) {
    if (AskCount(step, "GetPopCount") <= 0) NativeBridge::SetAdjustEvent("hallow_collect_shown");
    step.Tell("MarkPopped");
    EventWindow::Open(window, {}, next);
}

static std::string ChoosePiggyBank(const ChainStep& step) {
    return If(AskManager(step, "IsFull") && AskManager(step, "CanAutoPop"), step);
}

static std::string ChoosePuzzleNotice(const ChainStep& step) {
    return If(AskManager(step, "CanAutoPop") || Ask<bool>("PuzzleActivityManager.CanAutoPop"), step);
}

static void OpenPuzzleNotice(const ChainStep&, const std::string& window, const Callback<>& next) {
    Tell("PuzzleActivityManager.AddPopCount");
    EventWindow::Open(window, {}, next);
}

// The wheel can only be looked at when it opens by itself.
static void OpenLuckDraw(const ChainStep&, const std::string& window, const Callback<>& next) {
    EventWindow::Open(window, {}, next);
    Tell("LuckDrawWindow.ShowContinueOnly");
}

std::span<const ChainStep> GetChainSteps() {
    using enum ChainStep::Limit;
    static const ChainStep steps[] = {
        {.manager = "TreasureChestManager",
         .window = "TreasureChestWindow",
         .booked = nullptr,
         .limit = None,
         .choose = ChooseChest,
         .open = OpenChest},
        {.manager = "GoldLevelManager",
         .window = "MultiItemGetWindow",
         .booked = nullptr,
         .limit = Uncounted,
         .choose = ChooseGoldCoins,
         .open = PayGoldCoins},
        {.manager = "PushLevelManager",
         .window = "PushLvTipWindow_Prize",
         .booked = "SetHasTip",
         .limit = None,
         .choose = ChooseStreakTip},
        {.manager = "WeekSignManager",
         .window = "ShopWindow",
         .booked = nullptr,
         .limit = None,
         .choose = ChooseWeek,
         .open = OpenNewWeek},
        {.manager = "SevenDayPrize",
         .window = "SevenDayPrizeWindow",
         .booked = nullptr,
         .choose = ChooseSignIn,
         .open = OpenSignIn},
        {.manager = "PuzzleActivityManager", .window = "PinTuWindow", .due = "HasClaimablePrize"},
        {.manager = "MotherDayPushLvManager", .window = "MotherDayPushLvWindow", .alsoDue = "CanClaimPrize"},
        {.manager = "MotherDayPushLvNoticeManager", .window = "MotherDayPushLvNoticeWindow"},
        {.manager = "GiftBoxLv", .window = "GiftBox_Lv_Window", .booked = "MarkShown", .choose = ChooseGiftBox},
        {.manager = "GiftPackage", .window = "GiftPackageWindow", .choose = ChooseGiftPackage},
        {.manager = "FaceBookPrize", .window = "FaceBookPrizeWindow"},
        {.manager = "EveryDayActivityManager",
         .window = "EveryDayActivityWindow",
         .due = "HasPrizeToClaim",
         .booked = nullptr,
         .afterwards = "TryStartToday",
         .bar = "EveryDay"},
        {.manager = "KeyActivityManager",
         .window = "KeyActivityWindow",
         .due = "CanClaimPrize",
         .booked = nullptr,
         .afterwards = "TryOpen",
         .bar = "Key"},
        {.manager = "SnowmanManager", .window = "SnowmanActivityWindow", .alsoDue = "CanClaimStagePrize"},
        {.manager = "SeriesPushLvManager",
         .window = "SeriesPushLvWindow",
         .alsoDue = "HasPrizeWaiting",
         .afterwards = "TryOpen"},
        {.manager = "PlantTreeManager", .window = "PlantTreeWindow", .choose = ChooseTree},
        {.manager = "ThanksgivingSeriesManager",
         .window = "ThanksgivingSeriesWindow",
         .alsoDue = "CanClaimPrize",
         .afterwards = "TryOpen"},
        {.manager = "CollectActivityNoticeManager", .window = "CollectActivityNoticeWindow"},
        {.manager = "GoldLevelActivityNoticeManager", .window = "GoldLevelNoticeWindow_Other"},
        {.manager = "GoldLevelActivityManager", .window = "GoldLevelEntryWindow_Other"},
        {.manager = "ThanksgivingCollectNoticeManager", .window = "ThanksgivingCollectNoticeWindow"},
        {.manager = "CollectActivityManager",
         .window = "CollectActivityWindow",
         .alsoDue = "CanClaimPersonalPrize",
         .booked = nullptr,
         .notice = "CollectActivityNoticeWindow",
         .choose = ChooseTournament},
        {.manager = "ThanksgivingCollectManager",
         .window = "ThanksgivingCollectWindow",
         .alsoDue = "CanClaimPersonalPrize",
         .booked = nullptr,
         .notice = "ThanksgivingCollectNoticeWindow",
         .choose = ChooseTournament},
        {.manager = "ChristmasPackManager", .window = "ChristmasPackWindow"},
        {.manager = "FreeRewardManager",
         .window = "FreeRewardWindow",
         .choose = ChooseFreeReward,
         .open = OpenFreeReward},
        {.manager = "HalloweenPackManager", .window = "HallowPackWindow", .booked = "MarkPopped"},
        {.manager = "HallowCollectManager",
         .window = "HallowCollectWindow",
         .alsoDue = "CanClaimStagePrize",
         .booked = nullptr,
         .open = OpenPumpkins},
        {.manager = "PiggyBankManager", .window = "PiggyBankWindow", .choose = ChoosePiggyBank},
        {.manager = "EasterEggManager", .window = "EasterEggWindow"},
        {.manager = "EasterPushLvManager", .window = "EasterPushLvWindow", .alsoDue = "CanClaimPrize"},
        {.manager = "StarCollectActivityManager",
         .window = "StarCollectActivityWindow",
         .booked = nullptr,
         .notice = "StarCollectNoticeWindow",
         .choose = ChooseTournament},
        {.manager = "MotherDayPackManager", .window = "MotherDayPackWindow"},
        {.manager = "MotherDayGiftManager", .window = "MotherDayGiftWindow"},
        {.manager = "MotherDayCopyManager", .window = "MotherDayCopyEntryWindow"},
        {.manager = "FatherDayPackManager", .window = "FatherDayPackWindow"},
        {.manager = "ThanksgivingPackManager", .window = "ThanksgivingPackWindow"},
        {.manager = "FatherDayGiftManager", .window = "FatherDayGiftWindow"},
        {.manager = "ThanksgivingGiftManager", .window = "ThanksgivingGiftWindow"},
        {.manager = "FatherDayCopyNoticeManager", .window = "FatherDayCopyNoticeWindow"},
        {.manager = "FatherDayCopyManager", .window = "FatherDayCopyEntryWindow"},
        {.manager = "SummerDayPackManager", .window = "SummerDayPackWindow"},
        {.manager = "SummerDayCopyNoticeManager", .window = "SummerDayCopyNoticeWindow"},
        {.manager = "SummerDayCopyManager", .window = "SummerDayCopyEntryWindow"},
        {.manager = "PuzzleActivityNoticeManager",
         .window = "PuzzleNoticeWindow",
         .choose = ChoosePuzzleNotice,
         .open = OpenPuzzleNotice},
        {.manager = "SeriesPushLvNoticeManager", .window = "SeriesPushLvNoticeWindow"},
        {.manager = "ThanksgivingSeriesNoticeManager", .window = "ThanksgivingSeriesNoticeWindow"},
        {.manager = "LuckDrawNoticeManager", .window = "LuckDrawNoticeWindow"},
        {.manager = "LuckDrawManager", .window = "LuckDrawWindow", .open = OpenLuckDraw},
    };
    return steps;
}
