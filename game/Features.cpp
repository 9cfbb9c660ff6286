// Who is called when. The code below calls these functions through its hooks, since it doesn't know the features.
#include "game/app/DatedEvent.h"
#include "game/app/GameConfigManager.h"
#include "game/app/boot/LoadScene.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/levels/TreasureChestManager.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/player/AppOpenCountManager.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/saving/WrongClock.h"
#include "game/app/windows/BaseWindow.h"
#include "game/board/GamePlay.h"
#include "game/daily/chests/WinPrize.h"
#include "game/daily/gifts/FreeRewardManager.h"
#include "game/daily/sign/SevenDayPrize.h"
#include "game/daily/tasks/EveryDayActivityManager.h"
#include "game/daily/wheels/PaidSpin.h"
#include "game/editor/board/LevelEditorManager.h"
#include "game/events/collect/keys/KeyActivityManager.h"
#include "game/events/collect/thief/CatchThiefManager.h"
#include "game/events/collect/tournament/Tournament.h"
#include "game/levelflow/end/LevelWin.h"
#include "game/levelflow/end/ReliveAdManager.h"
#include "game/levelflow/gold/GoldLevelManager.h"
#include "game/levelflow/guide/LevelGuide.h"
#include "game/levelflow/play/GamePlayLoaded.h"
#include "game/levelflow/play/GameWindow.h"
#include "game/levelflow/play/LossesWidget.h"
#include "game/levelflow/start/PushLevelManager.h"
#include "game/levelflow/start/StartBoosters.h"
#include "game/map/home/MainWindow.h"
#include "game/minigames/SmallGameManager.h"
#include "game/minigames/timed/MineObject.h"
#include "game/minigames/timed/TimeLimitedLevelGamingWindow.h"
#include "game/minigames/timed/TimeLimitedLevelManager.h"
#include "game/platform/CloudData.h"
#include "game/platform/GameInterfaceManager.h"
#include "game/platform/RandomNameManager.h"
#include "game/platform/counters/Counters.h"
#include "game/platform/strategy/FeatureAndStrategyManager.h"
#include "game/shop/PurchaseGrant.h"
#include "game/shop/offers/GiftPackage.h"
#include "game/shop/packs/CommodityManager.h"
#include "game/shop/packs/CommodityPacks.h"
#include "game/shop/piggy/PiggyBankManager.h"
#include "game/shop/videos/VideoCounter.h"

// Dates have to be right before anybody reads them; later managers read the current level, or mark levels. A win that
// the last end of the game has cut off is counted as soon as the player is known, before tasks and tournaments end, and
// a paid spin is handed out when all are there. What a video has earned is paid before the day's free gifts begin anew.
// A new dated event needs no place here.
static const Handler starting(onStart, [] {
    WrongClock::Correct();
    GameConfigManager::GetInstance().Load();
    AppOpenCountManager::GetInstance().Load();
    ProgressManager::GetInstance().Load();
    TimeLimitedLevelManager::GetInstance().Init();
    DatedEvent::Start({"PuzzleActivityManager", "PuzzleActivityNoticeManager", "MotherDayCopyManager",
                       "FatherDayCopyManager", "FatherDayCopyNoticeManager", "SummerDayCopyManager",
                       "SummerDayCopyNoticeManager"});
    PushLevelManager::GetInstance().Init();
    DatedEvent::Start({"SeriesPushLvNoticeManager", "SeriesPushLvManager", "ThanksgivingSeriesManager",
                       "ThanksgivingSeriesNoticeManager"});
    PlayerDataManager::GetInstance().Load();
    BookKeptWin();
    GoldLevelManager::GetInstance().Init();
    CommodityManager::GetInstance().Init();
    ReliveAdManager::GetInstance().Init();
    SevenDayPrize::GetInstance().Init();
    TreasureChestManager::GetInstance().Init();
    GiftPackage::GetInstance().Init();
    DatedEvent::Start({"HallowCollectManager", "HalloweenPackManager", "ChristmasPackManager", "EasterEggManager",
                       "EasterPushLvManager"});
    EveryDayActivityManager::GetInstance().Init();
    KeyActivityManager::GetInstance().Init();
    GameInterfaceManager::GetInstance().PayEarnedVideos();
    KeepLostPrize();
    FreeRewardManager::GetInstance().Init();
    DatedEvent::Start({"SnowmanManager"});
    RandomNameManager::GetInstance().Init();
    DatedEvent::Start({"CollectActivityManager", "CollectActivityNoticeManager", "GoldLevelActivityManager",
                       "GoldLevelActivityNoticeManager", "ThanksgivingCollectManager",
                       "ThanksgivingCollectNoticeManager", "StarCollectActivityManager"});
    PiggyBankManager::GetInstance().Init();
    DatedEvent::Start({"MotherDayPushLvNoticeManager", "MotherDayGiftManager", "MotherDayPackManager",
                       "MotherDayPushLvManager", "FatherDayGiftManager", "FatherDayPackManager",
                       "ThanksgivingPackManager", "ThanksgivingGiftManager", "LuckDrawManager", "LuckDrawNoticeManager",
                       "SummerDayPackManager"});
    SmallGameManager::GetInstance().Init();
    DatedEvent::Start({"PlantTreeManager"});
    StartCounters();
    DatedEvent::StartOthers();
    PaidSpin::HandOut();
    GameInterfaceManager::GetInstance().TakeWaitingAnswers();
});

static const Handler entering(onFirstScene, [] {
    const FeatureAndStrategyManager* const strategies = FeatureAndStrategyManager::GetInstance();
    if (strategies && strategies->GetTotalOpenCount() > 2) NativeBridge::ReportReturningPlayer();
    CloudData::GetInstance().CatchUp(); // the player may have gone on with another phone
});

static const Handler opening(isAt, [](WindowPlace place) {
    switch (place) {
        case WindowPlace::Level: return GamePlay::HasLevel();
        case WindowPlace::Map: return MainWindow::GetInstance() != nullptr;
        case WindowPlace::Editor: return LevelEditorManager::IsOpen();
        default: return true;
    }
});

// What the last level has counted is lost unless it was won.
static const Handler loading(onLevelLoaded, [](const std::vector<LevelFileCell>& cells) {
    GiftBoxInGame::ResetDailyCount();
    EveryDayActivityManager::GetInstance().ResetLevelCounters();
    for (BellTournament* const bells : BellTournament::GetBoth()) bells->ResetLevelCollect();
    if (GameWindow* const display = GameWindow::GetInstance()) display->BeginLevel();
    if (auto* const display = TimeLimitedLevelGamingWindow::GetInstance()) display->BeginLevel();
    if (MineObject* const mine = MineObject::GetInstance()) mine->Setup();
    if (GamePlayLoaded* const scene = GamePlayLoaded::GetInstance()) scene->PlayLevelMusic();
    LevelGuide::SetGuideCells(cells);
});

// The last rockets may still fly. What the win brings is booked when its window comes.
static const Handler reaching(onGoalsMet, [] {
    if (GamePlay::IsCurrentLevel()) {
        PushLevelManager::GetInstance().AddLevelWin();
        if (auto* const strategies = FeatureAndStrategyManager::GetInstance()) strategies->AddWin();
    }
    if (auto* const race = TimeLimitedLevelGamingWindow::GetInstance()) race->EnableStopButton();
});

static const Handler winning(onNewLevelWon, [](LevelWin& win) {
    EveryDayActivityManager& tasks = EveryDayActivityManager::GetInstance();
    if (win.stars == 3) tasks.AddLevelCount(EveryDayTaskType::getStar_3, 1, 0, 0);
    WinPrize::GetInstance().AddWin();
    tasks.CommitLevelCount();
    KeyActivityManager::GetInstance().AddLevelWin();
    CatchThiefManager::GetInstance().AddLevelWin();
    for (DatedEvent* const event : DatedEvent::GetAll())
        if (event->AddLevelWin()) win.givers.insert(event->GetName());
});

static const Handler losing(onLevelLost, [] {
    PushLevelManager::GetInstance().ResetWinCount();
    for (DatedEvent* const event : DatedEvent::GetAll()) event->OnLevelFailed();
});

static const Handler leaving(findLevelCounts, [] {
    const EveryDayActivityManager& tasks = EveryDayActivityManager::GetInstance();
    LevelCounts counts{.taskSteps = tasks.GetLevelCount()};
    if (counts.taskSteps > 0) counts.task = tasks.GetCurrentTask()->TaskType;
    for (const BellTournament* const bells : BellTournament::GetBoth()) counts.bells += bells->GetLevelCollect();
    return counts;
});

// Those who sell packs all year round come first.
static const Handler selling(findPack, [](int commodity) -> SoldPack {
    using namespace CommodityPacks;
    if (const CommodityPack* const pack = Find(Shop, commodity)) return {pack};
    if (const CommodityPack* const pack = Find(Gift, commodity))
        return {pack, [] { GiftPackage::GetInstance().OnGiftBought(); }};
    for (const std::span<const CommodityPack> packs : {std::span(Relive), std::span(Hard)})
        if (const CommodityPack* const pack = Find(packs, commodity)) return {pack};
    for (DatedEvent* const event : DatedEvent::GetAll())
        if (const CommodityPack* const pack = event->GetPackById(commodity))
            return {pack, [event] { event->OnPackBought(); }};
    return {};
});
