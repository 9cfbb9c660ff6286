#include "game/map/entry/ZazeMapLoaded.h"

#include "game/app/GameConfigManager.h"
#include "game/app/Named.h"
#include "game/app/dialogs/InfoTipWindow.h"
#include "game/app/levels/CurrentLevel.h"
#include "game/app/levels/LevelFiles.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/player/ShowRewards.h"
#include "game/app/sound/AudioManager.h"
#include "game/app/widgets/FPSManager.h"
#include "game/app/windows/EventWindow.h"
#include "game/app/windows/PanelHelper.h"
#include "game/board/records/EveryDayTaskType.h"
#include "game/levelflow/start/LevelEntry.h"
#include "game/map/entry/MapRefresh.h"
#include "game/map/flight/StarCollectWindow.h"
#include "game/map/home/MainWindow.h"
#include "game/platform/strategy/FeatureAndStrategyManager.h"
#include "game/platform/strategy/FeatureStrategyDataManager.h"
#include "game/shop/rewards/CollectWindow.h"

COMPONENT(ZazeMapLoaded);
ENTER(ZazeMapLoaded, SetWaitTime);

void ZazeMapLoaded::OnStarted() {
    if (FPSManager::GetInstance().IsShowFps()) PanelHelper::Open("FPSWindow");
    LearnAboutPlayer();
    for (const char* ranking : {"StarRankingDataManager", "BellRankingDataManager", "ThanksgivingCollectDataManager"})
        Tell(std::string(ranking) + ".AllowRequest");
    PanelHelper::Open("PropCollectWindow");
    PanelHelper::Open("MainWindow");
    AudioManager::PlayMusic("music_loading", true);
    Tell("SevenDayPrize.AddMapEntryCount");
    TellAll(MapRefresh);
    MainWindow::GetInstance()->RefreshAll(); // before the buttons are seen: what begins now moves some of them
    if (!ReopenSeries()) EntryRoutine();
    CurrentLevel::mLevelInfo = nullptr;
    ShowLevelCheckReport();
}

// Decides what suits the player, by tables that the platform may have sent meanwhile.
void ZazeMapLoaded::LearnAboutPlayer() {
    FeatureStrategyDataManager::GetInstance().LoadStrategyData();
    FeatureAndStrategyManager* const strategies = FeatureAndStrategyManager::GetInstance();
    if (!strategies) return;
    strategies->LoadTemplates();
    strategies->CheckNewDay();
    strategies->EvaluateStrategies();
}

// After a level of a series its window opens again, and nothing else comes between.
bool ZazeMapLoaded::ReopenSeries() {
    const std::string window =
        CurrentLevel::IsSeriesLevel() ? Ask<std::string>(CurrentLevel::mLevelInfo->mSeries + ".GetWindow") : "";
    if (!window.empty()) PanelHelper::Open(window);
    return !window.empty();
}

void ZazeMapLoaded::ShowLevelCheckReport() {
    const std::string wrongItems =
        EditorModeSwitch::IsEditorMode ? Ask<std::string>("CheckLevelFile.GetWrongItemsText") : "";
    if (wrongItems.empty()) return;
    PanelHelper::Open("InfoTipWindow", [&](Object& window) {
        window.Get<InfoTipWindow>()->Show(TipKind::one_button, {}, {}, "", wrongItems, "Confirm", "Cancel");
    });
}

// What has been won flies into its buttons, one after the other. `isDue` also tells what flies and how many.
static constexpr struct {
    bool (*isDue)(EveryDayTaskType* task, int* count);
    void (*fly)(EveryDayTaskType task, int count, const Callback<>& done);
} flights[] = {
    {[](auto* task, int* gain) { return Ask<bool>("EveryDayActivityManager.GetProgressGain", task, gain); },
     CollectWindow::FlyTaskItem},
    {[](auto*, int*) { return Ask<bool>("KeyActivityManager.HasUnshownProgress"); },
     [](auto, int, auto& done) { CollectWindow::Fly("KeyActivityCollectWindow", {}, done); }},
    {[](auto*, int* bells) {
         return Ask<bool>("CollectActivityManager.HasUnshownProgress", bells) ||
                Ask<bool>("ThanksgivingCollectManager.HasUnshownProgress", bells);
     },
     [](auto, int bells, auto& done) { CollectWindow::FlyBells(bells, done); }},
    {[](auto*, int*) { return Ask<bool>("SnowmanManager.HasUnshownProgress"); },
     [](auto, int, auto& done) { CollectWindow::Fly("SnowBallCollectWindow", {}, done); }},
    {[](auto*, int*) { return Ask<bool>("HallowCollectManager.HasUnshownProgress"); },
     [](auto, int, auto& done) { CollectWindow::Fly("PumpkinCollectWindow", {}, done); }},
};

Routine ZazeMapLoaded::EntryRoutine() {
    MainWindow::GetInstance()->SetBlocked(true);
    co_await NextTick;
    mMap->ShowThief();
    co_await Seconds(mWaitTime);
    FlyStars();
}

void ZazeMapLoaded::FlyStars() {
    const int stars = CurrentLevel::mNewStars;
    const int unlockLevel = GameConfigManager::GetInstance().GetUnlockLevels().StarPrizeLevel;
    if (stars <= 0 || GetReachedLevel() < unlockLevel) return void(FlyNext());
    PanelHelper::Open("StarCollectWindow", [&](Object& window) {
        window.Get<StarCollectWindow>()->Setup(stars, Then(&ZazeMapLoaded::EndStars));
    });
}

void ZazeMapLoaded::EndStars() {
    CurrentLevel::mNewStars = 0;
    FlyNext();
}

Routine ZazeMapLoaded::FlyNext() {
    EveryDayTaskType task{};
    int count = 0;
    while (mFlight < std::size(flights) && !flights[mFlight].isDue(&task, &count)) ++mFlight;
    if (mFlight == std::size(flights)) {
        StartThief();
        co_return;
    }
    co_await Seconds(0.2f);
    flights[mFlight++].fly(task, count, Then(&ZazeMapLoaded::FlyNext));
}

void ZazeMapLoaded::OpenForThief(const std::string& window, const Callback<>& next) {
    EventWindow::Open(window, {}, next);
    mWayOn.Watch(window);
}

// Lets the thief run ahead of the player, who catches him by winning levels.
void ZazeMapLoaded::StartThief() {
    if (!Ask<bool>("CatchThiefManager.CanStart")) return RunThief();
    mMap->ScrollToLevel(GetReachedLevel());
    Tell("CatchThiefManager.TryStart");
    OpenForThief("CatchThiefStartWindow", Then(&ZazeMapLoaded::RunThief));
}

void ZazeMapLoaded::RunThief() {
    mMap->ShowThief();
    const int from = Ask<int>("CatchThiefManager.GetThiefLevel"),
              to = Ask<int>("CatchThiefManager.GetThiefTargetLevel");
    std::vector<Vec2> way;
    for (int level = from + 1; level <= to; ++level) way.push_back(mMap->GetLevelPosition(level));
    Tell("CatchThiefManager.SetThiefLevel", to);
    mMap->PlayThiefPath(way, Then(&ZazeMapLoaded::WalkOn));
}

void ZazeMapLoaded::WalkOn() { mMap->MoveAvatarToLevel(Then(&ZazeMapLoaded::EndThief)); }

void ZazeMapLoaded::EndThief() {
    if (Ask<bool>("CatchThiefManager.IsThiefReached"))
        OpenForThief("CatchThiefEndWindow", Then(&ZazeMapLoaded::SettleRoutine));
    else SettleRoutine();
}

Routine ZazeMapLoaded::SettleRoutine() {
    mMap->HideThief();
    CurrentLevel::mMapFromLevel = CurrentLevel::mMapToLevel;
    MainWindow::GetInstance()->RefreshStarPrize();
    mMap->RefreshLevelPoints();
    co_await Seconds(0.5f); // then the title of a start has gone, too
    const std::vector<RewardItem> unseen = TakeUnseenRewards();
    if (unseen.empty()) co_return BeginChain();
    ShowRewards(unseen, Then(&ZazeMapLoaded::BeginChain));
    mWayOn.Watch("MultiItemGetWindow");
}

void ZazeMapLoaded::BeginChain() { GetObject().GetOrAdd<PopupChain>().Begin({this, &ZazeMapLoaded::EndChain}); }

void ZazeMapLoaded::EndChain() {
    MainWindow::GetInstance()->SetBlocked(false);
    if (std::exchange(CurrentLevel::mReturnFromWin, false)) OpenCurrentLevel();
}
