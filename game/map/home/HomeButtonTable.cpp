// A table has the buttons of the home screen. Before it stand the rules that only some of them need. Of the buttons
// that come and go, those of dated events stand first.
#include "game/app/CommonHelper.h"
#include "game/app/GameConfigManager.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/player/SummerDayActivityManager.h"
#include "game/app/widgets/Label.h"
#include "game/app/windows/EventWindow.h"
#include "game/app/windows/PanelHelper.h"
#include "game/daily/chests/TreasureChestWindow.h"
#include "game/daily/gifts/FaceBookPrize.h"
#include "game/daily/gifts/FreeRewardManager.h"
#include "game/daily/sign/SevenDayPrize.h"
#include "game/daily/sign/WeekSignManager.h"
#include "game/daily/tasks/EveryDayActivityManager.h"
#include "game/daily/wheels/TurnTableManager.h"
#include "game/events/collect/keys/KeyActivityManager.h"
#include "game/events/collect/pumpkins/HallowCollectManager.h"
#include "game/events/collect/tournament/Tournament.h"
#include "game/events/series/levels/SeriesLevels.h"
#include "game/events/series/packs/SeasonPackManager.h"
#include "game/levelflow/start/PushLevelManager.h"
#include "game/map/home/HomeButtonInfo.h"
#include "game/map/home/MainWindow.h"
#include "game/map/home/UnlockTip.h"
#include "game/platform/GameInterfaceManager.h"
#include "game/platform/VideoReadyCache.h"
#include "game/shop/offers/GiftPackage.h"
#include "game/shop/piggy/PiggyBankManager.h"
#include "game/shop/window/ShopWindow.h"

#include <fmt/format.h>

using Info = HomeButtonInfo;

static bool HasReached(int level) { return GetReachedLevel() >= level; }

static void OpenWithPlay(const std::string& window) {
    EventWindow::Open(window, {MainWindow::GetInstance(), &MainWindow::OpenCurrentLevel});
}

static const DatedEvent& GetEvent(const Info& button) { return *DatedEvent::Find(button.event); }
static const Tournament& GetTournament(const Info& button) { return *FindEvent<Tournament>(button.event); }

// Captions

static std::string WriteCountdown(int seconds) { return seconds > 0 ? CommonHelper::FormatTime(seconds) : ""; }

template <class Manager>
static std::string Countdown(const Info&) {
    return WriteCountdown(Manager::GetInstance().GetRemainingSeconds());
}
static std::string EventCountdown(const Info& button) { return WriteCountdown(GetEvent(button).GetRemainingSeconds()); }

static std::string PiggyBankCaption(const Info&) {
    const int seconds = PiggyBankManager::GetInstance().GetRemainingSeconds();
    return seconds > 0 ? CommonHelper::FormatDays(seconds) : "";
}

static bool IsAnnounced(const Info& button) {
    const DatedEvent* const notice = DatedEvent::Find(button.name + std::string("NoticeManager"));
    return notice && notice->IsValid();
}

// Before a tournament begins, its button says on which days it will run.
static std::string TournamentCaption(const Info& button) {
    const DatedEvent& tournament = GetEvent(button);
    if (!tournament.IsValid()) return IsAnnounced(button) ? tournament.GetDates() : "";
    const std::string left = EventCountdown(button);
    return left.empty() ? "{Finished}" : left;
}

static int GetShownStars() { return MainWindow::GetShownStars(); }
static bool IsStarPrizeFull(const Info&) { return GetShownStars() >= PlayerDataManager::StarPrizeRequireNum; }

static std::string StarPrizeCaption(const Info&) {
    if (!HasReached(GameConfigManager::GetInstance().GetUnlockLevels().StarPrizeLevel)) return "";
    return fmt::format("{}/{}", GetShownStars(), PlayerDataManager::StarPrizeRequireNum);
}

static std::string RankingCaption(const Info&) {
    return HasReached(GameConfigManager::GetInstance().GetUnlockLevels().RankingLevel) ? "{PlayerRankings}" : "";
}

static std::string StreakCaption(const Info& button) {
    if (PushLevelManager::GetInstance().GetRemainingSeconds() > 0) return "{Treasure}";
    PanelHelper::Close(button.window);
    return "";
}

static TurnTableManager& GetWheel() { return TurnTableManager::GetInstance(); }

static bool CanSpinForVideo() {
    return !GetWheel().IsAdLimitReached() && VideoReadyCache::GetInstance().GetCachedVideoReady("spin");
}

static bool HasFreeSpin(const Info&) { return GetWheel().GetFreeSpinCount() > 0; }
static bool HasVideoSpin(const Info&) { return CanSpinForVideo() && GetWheel().GetAdCooldownSeconds() <= 0; }

static std::string WheelCaption(const Info& button) {
    GetWheel().ResetIfNewDay();
    if (!HasReached(GameConfigManager::GetInstance().GetUnlockLevels().TurnTableLevel)) return "";
    const bool hasToWait = !HasFreeSpin(button) && CanSpinForVideo();
    const int wait = hasToWait ? GetWheel().GetAdCooldownSeconds() : 0;
    return wait > 0 ? CommonHelper::FormatTime(wait) : "{Spin}";
}

static std::string GiftPackageCaption(const Info& button) {
    GiftPackage::GetInstance().ResetDailyCounters(1);
    return Countdown<GiftPackage>(button);
}
static std::string GiftPackageTag(const Info&) {
    const CommodityPack* const gift = GiftPackage::GetInstance().GetCurrentGift();
    return std::to_string(gift ? gift->Coins : 0);
}

static std::string SignInCaption(const Info&) {
    return SevenDayPrize::GetInstance().CanSignToday() ? "{DailyBonus}" : "";
}

static std::string MonthSignCaption(const Info&) {
    return HasReached(30) && WeekSignManager::GetInstance().HasUnclaimedPrize() ? "{MonthSignDailyGiftBag}" : "";
}

static std::string SocialPrizeCaption(const Info&) {
    return FaceBookPrize::GetInstance().IsAvailable() ? "{Free}" : "";
}

static std::string FreeRewardCaption(const Info&) {
    const FreeRewardManager& gifts = FreeRewardManager::GetInstance();
    if (gifts.GetRemainingSeconds() <= 0) return "";
    const int lock = gifts.GetLockSeconds();
    return lock > 0 ? CommonHelper::FormatTime(lock) : "{Free}";
}

static std::string PackCaption(const Info& button) { return GetEvent(button).IsValid() ? "{Sale}" : ""; }

// A series that opens behind the last level isn't announced to anybody.
static std::string SeriesCaption(const Info& button) {
    const DatedEvent& series = GetEvent(button);
    const bool mayOpen = ProgressManager::GetInstance().GetLevel(series.GetRow().unlockLevel);
    return series.IsValid() || (mayOpen && IsAnnounced(button)) ? "{Levels}" : "";
}

// How much cheaper a pack is.

static std::string HallowPackTag(const Info&) {
    return PlayerDataManager::GetInstance().IsNonPayingUser() ? "-90%" : "-80%";
}

static std::string ChristmasPackTag(const Info&) {
    return PlayerDataManager::GetInstance().IsNonPayingUser() ? "-50%" : "-60%";
}

static std::string MotherDayPackTag(const Info& button) {
    const SeasonPackManager& packs = *FindEvent<SeasonPackManager>(button.event);
    return fmt::format("-{}%", 90 - 10 * packs.GetSize(packs.GetPackForPlayer()));
}

// Progress: an empty ring still shows a little, and a full one isn't closed.

static float GetPart(int progress, int target) {
    return target > 0 ? float(progress) / float(target) * 0.9f + 0.05f : 0;
}
static float KeyProgress(const Info&) {
    return GetPart(KeyActivityManager::GetInstance().GetShownProgress(), KeyActivityManager::Target);
}
static float TaskProgress(const Info&) {
    const EveryDayActivityManager& tasks = EveryDayActivityManager::GetInstance();
    return GetPart(tasks.GetShownProgress(), tasks.GetFinalTarget());
}

static std::string TaskPicture(const Info&) {
    const EveryDayTask* const task = EveryDayActivityManager::GetInstance().GetCurrentTask();
    return task ? task->Picture : "";
}

// Taps

static void OpenAlone(const Info& button) { EventWindow::Open(button.window); }

static void OpenStarPrize(const Info& button) {
    if (PlayerDataManager::GetInstance().GetPlayerData().CollectStarNum < PlayerDataManager::StarPrizeRequireNum)
        return OpenWithPlay(button.window);
    OpenChest(ChestKind::starPrize, {MainWindow::GetInstance(), &MainWindow::RefreshStarPrize});
}

static void OpenMonthSign(const Info& button) {
    ShopWindow::SetUIType(ShopTab::monthSign);
    OpenAlone(button);
}

template <class Manager>
static void OpenAndCount(const Info& button) {
    OpenAlone(button);
    Manager::GetInstance().AddPopCount();
}

static void OpenPumpkins(const Info& button) {
    HallowCollectManager::GetInstance().MarkPopped();
    OpenWithPlay(button.window);
}

// When the player hasn't had a free gift today, the first one is just a video.
static void OpenFreeReward(const Info& button) {
    FreeRewardManager& gifts = FreeRewardManager::GetInstance();
    gifts.AddPopCount();
    if (gifts.GetClaimedCount() > 0) return OpenAlone(button);
    GameInterfaceManager::GetInstance().PlayVideo(VideoRewardKind::free_reward, "freerewards");
}

// A player who hasn't taken part yet sees the window that tells about the tournament.
static void OpenTournament(const Info& button) {
    const Tournament& tournament = GetTournament(button);
    if (tournament.IsValid() && tournament.GetProgress() > 0) OpenWithPlay(button.window);
    else EventWindow::Open(button.name + std::string("NoticeWindow"));
}

// The names of a series' other windows follow from that of the one with its levels.
static void OpenSeries(const Info& button) {
    const SeriesLevels& series = *FindEvent<SeriesLevels>(button.event);
    const std::string levels = series.GetWindow();
    const int unlockLevel = series.GetRow().unlockLevel;
    if (series.IsValid())
        EventWindow::Open(Replace(levels, "Window", "EntryWindow"),
                          {MainWindow::GetInstance(), [&series] { PanelHelper::Open(series.GetWindow()); }});
    else if (HasReached(unlockLevel)) EventWindow::Open(Replace(levels, "Window", "NoticeWindow"));
    else ShowUnlockTip(unlockLevel);
}

static bool Always(const Info&) { return true; }

std::span<const HomeButtonInfo> GetHomeButtons() {
    static const HomeButtonInfo buttons[] = {
        {.name = "StarPrize",
         .picture = "chest_wood",
         .window = "StarRewardTipWindow",
         .caption = StarPrizeCaption,
         .badge = IsStarPrizeFull,
         .tag = [](const Info& prize) -> std::string { return IsStarPrizeFull(prize) ? "{Open}" : ""; },
         .progress = [](const Info&) { return float(GetShownStars()) / PlayerDataManager::StarPrizeRequireNum; },
         .tapped = OpenStarPrize},
        {.name = "Ranking",
         .picture = "trophy",
         .window = "RankingWindow",
         .caption = RankingCaption,
         .tapped = OpenAlone},
        {.name = "PushLv", .picture = "crown_3", .window = "PushLvTipWindow_Prize", .caption = StreakCaption},
        {.name = "TurnTable",
         .picture = "prize_wheel",
         .window = "TurnTableWindow",
         .caption = WheelCaption,
         .badge = HasFreeSpin,
         .video = HasVideoSpin,
         .waves = 10,
         .tapped = OpenAlone},
        {.name = "PiggyBank",
         .picture = "piggy_bank",
         .window = "PiggyBankWindow",
         .caption = PiggyBankCaption,
         .tag = [](const Info&) { return std::to_string(PiggyBankManager::GetInstance().GetSavedCoins()); },
         .sleeps = [](const Info&) { return !PiggyBankManager::GetInstance().CanBuy(); },
         .tapped = OpenAlone},
        {.name = "StarCollect",
         .picture = "medal_1",
         .window = "StarCollectActivityWindow",
         .event = "StarCollectActivityManager",
         .caption = TournamentCaption,
         .tapped = OpenTournament},

        {.name = "CollectActivity",
         .picture = "bell",
         .window = "CollectActivityWindow",
         .event = "CollectActivityManager",
         .caption = TournamentCaption,
         .tapped = OpenTournament},
        {.name = "ThanksgivingCollect",
         .picture = "pie",
         .window = "ThanksgivingCollectWindow",
         .event = "ThanksgivingCollectManager",
         .caption = TournamentCaption,
         .tapped = OpenTournament},
        {.name = "HallowCollect",
         .picture = "pumpkin",
         .window = "HallowCollectWindow",
         .event = "HallowCollectManager",
         .caption = EventCountdown,
         .tapped = OpenPumpkins},
        {.name = "HallowPack",
         .picture = "lantern",
         .window = "HallowPackWindow",
         .event = "HalloweenPackManager",
         .caption = EventCountdown,
         .tag = HallowPackTag,
         .tapped = OpenAlone},
        {.name = "ChristmasPack",
         .picture = "gift",
         .window = "ChristmasPackWindow",
         .event = "ChristmasPackManager",
         .caption = PackCaption,
         .tag = ChristmasPackTag,
         .tapped = OpenAlone},
        {.name = "MotherDayPack",
         .picture = "bouquet",
         .window = "MotherDayPackWindow",
         .event = "MotherDayPackManager",
         .caption = PackCaption,
         .tag = MotherDayPackTag,
         .tapped = OpenAlone},
        {.name = "FatherDayCopy",
         .picture = "flower_mug",
         .window = "FatherDayCopyEntryWindow",
         .event = "FatherDayCopyManager",
         .caption = SeriesCaption,
         .tapped = OpenSeries},
        {.name = "SummerDayCopy",
         .picture = "sun_hat",
         .window = "SummerDayCopyEntryWindow",
         .event = "SummerDayCopyManager",
         .caption = SeriesCaption,
         .look = [](const Info& summer) { return SummerDayActivityManager::ForPlayer(summer.picture); },
         .tapped = OpenSeries},

        {.name = "Sign",
         .picture = "calendar_gift",
         .window = "SevenDayPrizeWindow",
         .caption = SignInCaption,
         .tapped = OpenAndCount<SevenDayPrize>},
        {.name = "EveryDay",
         .picture = "missions",
         .window = "EveryDayActivityWindow",
         .caption = Countdown<EveryDayActivityManager>,
         .progress = TaskProgress,
         .look = TaskPicture},
        {.name = "FreeReward",
         .picture = "video_gift",
         .window = "FreeRewardWindow",
         .caption = FreeRewardCaption,
         .tapped = OpenFreeReward,
         .costs = true},
        {.name = "Key",
         .picture = "golden_key",
         .window = "KeyActivityWindow",
         .caption = Countdown<KeyActivityManager>,
         .progress = KeyProgress,
         .tapped = OpenAlone},
        {.name = "MonthSign",
         .picture = "calendar",
         .window = "ShopWindow",
         .caption = MonthSignCaption,
         .badge = Always,
         .waves = 3,
         .tapped = OpenMonthSign},
        {.name = "GiftPackage",
         .picture = "gift",
         .window = "GiftPackageWindow",
         .caption = GiftPackageCaption,
         .tag = GiftPackageTag,
         .tapped = OpenAlone},
        {.name = "FbPrize",
         .picture = "icon_friends",
         .window = "FaceBookPrizeWindow",
         .caption = SocialPrizeCaption,
         .tapped = OpenAndCount<FaceBookPrize>},
    };
    return buttons;
}

void HomeButtonInfo::Tap() const {
    if (tapped) tapped(*this);
    else OpenWithPlay(window);
}
