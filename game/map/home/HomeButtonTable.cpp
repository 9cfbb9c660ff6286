// A table has the buttons of the home screen. Before it stand the rules that only some of them need. Of the buttons
// that come and go, those of dated events stand first.
#include "game/app/CommonHelper.h"
#include "game/app/DatedEvent.h"
#include "game/app/GameConfigManager.h"
#include "game/app/Named.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/player/SummerDayActivityManager.h"
#include "game/app/store/Commodities.h"
#include "game/app/widgets/Label.h"
#include "game/app/windows/EventWindow.h"
#include "game/app/windows/PanelHelper.h"
#include "game/map/home/HomeButtonInfo.h"
#include "game/map/home/MainWindow.h"
#include "game/map/home/UnlockTip.h"
#include "game/platform/GameInterfaceManager.h"
#include "game/platform/VideoReadyCache.h"
#include "game/shop/offers/GiftPackage.h"
#include "game/shop/window/ShopWindow.h"

#include <fmt/format.h>

using Info = HomeButtonInfo;

static bool HasReached(int level) { return GetReachedLevel() >= level; }

static void OpenWithPlay(const std::string& window) {
    EventWindow::Open(window, {MainWindow::GetInstance(), &MainWindow::OpenCurrentLevel});
}

// Captions

static std::string Countdown(const Info& button) {
    const int seconds = button.GetCount("GetRemainingSeconds");
    return seconds > 0 ? CommonHelper::FormatTime(seconds) : "";
}

static std::string CountdownInDays(const Info& button) {
    const int seconds = button.GetCount("GetRemainingSeconds");
    return seconds > 0 ? CommonHelper::FormatDays(seconds) : "";
}

static std::string CountdownOrFinished(const Info& button) {
    if (!button.Ask("IsValid")) return "";
    const std::string left = Countdown(button);
    return left.empty() ? "{Finished}" : left;
}

static bool IsAnnounced(const Info& button) {
    const DatedEvent* const notice = DatedEvent::Find(button.name + std::string("NoticeManager"));
    return notice && notice->IsValid();
}

// Before a tournament begins, its button says on which days it will run.
static std::string TournamentCaption(const Info& button) {
    if (button.Ask("IsValid")) return CountdownOrFinished(button);
    return IsAnnounced(button) ? Ask<std::string>(button.manager + std::string(".GetDates")) : "";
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
    if (button.GetCount("GetRemainingSeconds") > 0) return "{Treasure}";
    PanelHelper::Close(button.window);
    return "";
}

static bool CanSpinForVideo(const Info& wheel) {
    return !wheel.Ask("IsAdLimitReached") && VideoReadyCache::GetInstance().GetCachedVideoReady("spin");
}

static bool HasFreeSpin(const Info& wheel) { return wheel.GetCount("GetFreeSpinCount") > 0; }
static bool HasVideoSpin(const Info& wheel) {
    return CanSpinForVideo(wheel) && wheel.GetCount("GetAdCooldownSeconds") <= 0;
}

static std::string WheelCaption(const Info& wheel) {
    wheel.Tell("ResetIfNewDay");
    if (!HasReached(GameConfigManager::GetInstance().GetUnlockLevels().TurnTableLevel)) return "";
    const bool hasToWait = !HasFreeSpin(wheel) && CanSpinForVideo(wheel);
    const int wait = hasToWait ? wheel.GetCount("GetAdCooldownSeconds") : 0;
    return wait > 0 ? CommonHelper::FormatTime(wait) : "{Spin}";
}

static std::string GiftPackageCaption(const Info& button) {
    GiftPackage::GetInstance().ResetDailyCounters(1);
    return Countdown(button);
}

static std::string SignInCaption(const Info& button) { return button.Ask("CanSignToday") ? "{DailyBonus}" : ""; }

static std::string MonthSignCaption(const Info& button) {
    return HasReached(30) && button.Ask("HasUnclaimedPrize") ? "{MonthSignDailyGiftBag}" : "";
}

static std::string SocialPrizeCaption(const Info& button) { return button.Ask("IsAvailable") ? "{Free}" : ""; }

static std::string FreeRewardCaption(const Info& button) {
    if (button.GetCount("GetRemainingSeconds") <= 0) return "";
    const int lock = button.GetCount("GetLockSeconds");
    return lock > 0 ? CommonHelper::FormatTime(lock) : "{Free}";
}

static std::string PackCaption(const Info& button) { return button.Ask("IsValid") ? "{Sale}" : ""; }

// A series that opens behind the last level isn't announced to anybody.
static std::string SeriesCaption(const Info& button) {
    const bool mayOpen = ProgressManager::GetInstance().GetLevel(button.GetCount("GetUnlockLevel"));
    return button.Ask("IsValid") || (mayOpen && IsAnnounced(button)) ? "{Levels}" : "";
}

// How much cheaper a pack is.

static std::string HallowPackTag(const Info&) {
    return PlayerDataManager::GetInstance().IsNonPayingUser() ? "-90%" : "-80%";
}

static std::string ChristmasPackTag(const Info&) {
    return PlayerDataManager::GetInstance().IsNonPayingUser() ? "-50%" : "-60%";
}

static std::string MotherDayPackTag(const Info& button) {
    return fmt::format("-{}%", 90 - 10 * (button.GetCount("GetCommodityForPlayer") - Commodities::MotherDayPacks));
}

// Progress: an empty ring still shows a little, and a full one isn't closed.

static float GetPart(int progress, int target) {
    return target > 0 ? float(progress) / float(target) * 0.9f + 0.05f : 0;
}
static float KeyProgress(const Info& button) { return GetPart(button.GetCount("GetShownProgress"), 10); }
static float TaskProgress(const Info& button) {
    return GetPart(button.GetCount("GetShownProgress"), button.GetCount("GetFinalTarget"));
}

// Taps

static void OpenAlone(const Info& button) { EventWindow::Open(button.window); }

static void OpenStarPrize(const Info& button) {
    static constexpr int starPrize = 1;
    if (PlayerDataManager::GetInstance().GetPlayerData().CollectStarNum < PlayerDataManager::StarPrizeRequireNum)
        return OpenWithPlay(button.window);
    EventWindow::Open("TreasureChestWindow");
    Tell("TreasureChestWindow.Setup", starPrize, Callback<>(MainWindow::GetInstance(), &MainWindow::RefreshStarPrize),
         Callback<>());
}

static void OpenMonthSign(const Info& button) {
    ShopWindow::SetUIType(ShopTab::monthSign);
    OpenAlone(button);
}

static void OpenAndCount(const Info& button) {
    OpenAlone(button);
    button.Tell("AddPopCount");
}

static void OpenPumpkins(const Info& button) {
    button.Tell("MarkPopped");
    OpenWithPlay(button.window);
}

// When the player hasn't had a free gift today, the first one is just a video.
static void OpenFreeReward(const Info& button) {
    button.Tell("AddPopCount");
    if (button.GetCount("GetClaimedCount") > 0) return OpenAlone(button);
    GameInterfaceManager::GetInstance().PlayVideo(VideoRewardKind::free_reward, "freerewards");
}

// A player who hasn't taken part yet sees the window that tells about the tournament.
static void OpenTournament(const Info& button) {
    if (button.Ask("IsValid") && button.GetCount("GetProgress") > 0) OpenWithPlay(button.window);
    else EventWindow::Open(button.name + std::string("NoticeWindow"));
}

// The names of a series' other windows follow from that of the one with its levels.
static void OpenSeries(const Info& button) {
    const std::string levels = Ask<std::string>(button.manager + std::string(".GetWindow"));
    const int unlockLevel = button.GetCount("GetUnlockLevel");
    if (button.Ask("IsValid"))
        EventWindow::Open(Replace(levels, "Window", "EntryWindow"),
                          {MainWindow::GetInstance(), [levels] { PanelHelper::Open(levels); }});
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
        {.name = "PushLv",
         .picture = "crown_3",
         .window = "PushLvTipWindow_Prize",
         .manager = "PushLevelManager",
         .caption = StreakCaption},
        {.name = "TurnTable",
         .picture = "prize_wheel",
         .window = "TurnTableWindow",
         .manager = "TurnTableManager",
         .caption = WheelCaption,
         .badge = HasFreeSpin,
         .video = HasVideoSpin,
         .waves = 10,
         .tapped = OpenAlone},
        {.name = "PiggyBank",
         .picture = "piggy_bank",
         .window = "PiggyBankWindow",
         .manager = "PiggyBankManager",
         .caption = CountdownInDays,
         .tag = [](const Info& piggy) { return std::to_string(piggy.GetCount("GetSavedCoins")); },
         .sleeps = [](const Info& piggy) { return !piggy.Ask("CanBuy"); },
         .tapped = OpenAlone},
        {.name = "StarCollect",
         .picture = "medal_1",
         .window = "StarCollectActivityWindow",
         .manager = "StarCollectActivityManager",
         .caption = CountdownOrFinished,
         .tapped = OpenTournament},

        {.name = "CollectActivity",
         .picture = "bell",
         .window = "CollectActivityWindow",
         .manager = "CollectActivityManager",
         .caption = TournamentCaption,
         .tapped = OpenTournament},
        {.name = "ThanksgivingCollect",
         .picture = "pie",
         .window = "ThanksgivingCollectWindow",
         .manager = "ThanksgivingCollectManager",
         .caption = TournamentCaption,
         .tapped = OpenTournament},
        {.name = "HallowCollect",
         .picture = "pumpkin",
         .window = "HallowCollectWindow",
         .manager = "HallowCollectManager",
         .caption = Countdown,
         .tapped = OpenPumpkins},
        {.name = "HallowPack",
         .picture = "lantern",
         .window = "HallowPackWindow",
         .manager = "HalloweenPackManager",
         .caption = Countdown,
         .tag = HallowPackTag,
         .tapped = OpenAlone},
        {.name = "ChristmasPack",
         .picture = "gift",
         .window = "ChristmasPackWindow",
         .manager = "ChristmasPackManager",
         .caption = PackCaption,
         .tag = ChristmasPackTag,
         .tapped = OpenAlone},
        {.name = "MotherDayPack",
         .picture = "bouquet",
         .window = "MotherDayPackWindow",
         .manager = "MotherDayPackManager",
         .caption = PackCaption,
         .tag = MotherDayPackTag,
         .tapped = OpenAlone},
        {.name = "FatherDayCopy",
         .picture = "flower_mug",
         .window = "FatherDayCopyEntryWindow",
         .manager = "FatherDayCopyManager",
         .caption = SeriesCaption,
         .tapped = OpenSeries},
        {.name = "SummerDayCopy",
         .picture = "sun_hat",
         .window = "SummerDayCopyEntryWindow",
         .manager = "SummerDayCopyManager",
         .caption = SeriesCaption,
         .look = [](const Info& summer) { return SummerDayActivityManager::ForPlayer(summer.picture); },
         .tapped = OpenSeries},

        {.name = "Sign",
         .picture = "calendar_gift",
         .window = "SevenDayPrizeWindow",
         .manager = "SevenDayPrize",
         .caption = SignInCaption,
         .tapped = OpenAndCount},
        {.name = "EveryDay",
         .picture = "missions",
         .window = "EveryDayActivityWindow",
         .manager = "EveryDayActivityManager",
         .caption = Countdown,
         .progress = TaskProgress,
         .look = [](const Info& task) { return ::Ask<std::string>(task.manager + std::string(".GetPicture")); }},
        {.name = "FreeReward",
         .picture = "video_gift",
         .window = "FreeRewardWindow",
         .manager = "FreeRewardManager",
         .caption = FreeRewardCaption,
         .tapped = OpenFreeReward,
         .costs = true},
        {.name = "Key",
         .picture = "golden_key",
         .window = "KeyActivityWindow",
         .manager = "KeyActivityManager",
         .caption = Countdown,
         .progress = KeyProgress,
         .tapped = OpenAlone},
        {.name = "MonthSign",
         .picture = "calendar",
         .window = "ShopWindow",
         .manager = "WeekSignManager",
         .caption = MonthSignCaption,
         .badge = Always,
         .waves = 3,
         .tapped = OpenMonthSign},
        {.name = "GiftPackage",
         .picture = "gift",
         .window = "GiftPackageWindow",
         .manager = "GiftPackage",
         .caption = GiftPackageCaption,
         .tag = [](const Info& gift) { return std::to_string(gift.GetCount("GetCoins")); },
         .tapped = OpenAlone},
        {.name = "FbPrize",
         .picture = "icon_friends",
         .window = "FaceBookPrizeWindow",
         .manager = "FaceBookPrize",
         .caption = SocialPrizeCaption,
         .tapped = OpenAndCount},

        // These buttons are never seen. What flies to them by name goes to the season's panel, or arrives at once.
        {.name = "Snowman"},
        {.name = "SeriesPushLv"},
    };
    return buttons;
}

std::string HomeButtonInfo::GetCaption() const { return caption ? caption(*this) : ""; }

void HomeButtonInfo::Tap() const {
    if (tapped) tapped(*this);
    else OpenWithPlay(window);
}

bool HomeButtonInfo::Ask(const char* question) const { return ::Ask<bool>(std::string(manager) + "." + question); }
int HomeButtonInfo::GetCount(const char* question) const { return ::Ask<int>(std::string(manager) + "." + question); }
void HomeButtonInfo::Tell(const char* operation) const { ::Tell(std::string(manager) + "." + operation); }
