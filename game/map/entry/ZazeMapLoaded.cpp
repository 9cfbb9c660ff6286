#include "game/map/entry/ZazeMapLoaded.h"

#include "game/app/GameConfigManager.h"
#include "game/app/levels/CurrentLevel.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/loading/LevelManager.h"
#include "game/app/sound/AudioManager.h"
#include "game/app/widgets/FPSManager.h"
#include "game/app/windows/EventWindow.h"
#include "game/app/windows/PanelHelper.h"
#include "game/daily/sign/SevenDayPrize.h"
#include "game/daily/tasks/EveryDayActivityManager.h"
#include "game/events/collect/keys/KeyActivityManager.h"
#include "game/events/collect/pumpkins/HallowCollectManager.h"
#include "game/events/collect/snowman/SnowmanManager.h"
#include "game/events/collect/thief/CatchThiefManager.h"
#include "game/events/collect/tournament/Tournament.h"
#include "game/events/series/levels/SeriesLevels.h"
#include "game/levelflow/start/LevelEntry.h"
#include "game/map/entry/MapRefresh.h"
#include "game/map/flight/CollectWindow.h"
#include "game/map/flight/StarCollectWindow.h"
#include "game/map/home/MainWindow.h"
#include "game/platform/strategy/FeatureAndStrategyManager.h"
#include "game/platform/strategy/FeatureStrategyDataManager.h"
#include "game/shop/rewards/ShowRewards.h"

#include <fmt/format.h>

COMPONENT(ZazeMapLoaded);

void ZazeMapLoaded::OnStarted() {
    if (FPSManager::GetInstance().IsShowFps()) PanelHelper::Open("FPSWindow");
    LearnAboutPlayer();
    TournamentRanking::AllowRequests();
    PanelHelper::Open("PropCollectWindow");
    PanelHelper::Open("MainWindow");
    AudioManager::PlayMusic("music_loading", true);
    SevenDayPrize::GetInstance().AddMapEntryCount();
    RefreshFeatures();
    MainWindow::GetInstance()->RefreshAll(); // before the buttons are seen: what begins now moves some of them
    if (!ReopenSeries()) EntryRoutine();
    CurrentLevel::mLevelInfo = nullptr;
    onMapShown();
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

// After a level of a series its window opens again, and nothing else comes between. A level that was tried out in the
// editor belongs to no series.
bool ZazeMapLoaded::ReopenSeries() {
    const LevelInfo* const level = CurrentLevel::mLevelInfo;
    const SeriesLevels* const series = level ? FindEvent<SeriesLevels>(level->mSeries) : nullptr;
    return series && PanelHelper::TryOpen(series->GetWindow());
}

// What has been won flies into its buttons, one after the other.

static bool HasTaskGain() { return EveryDayActivityManager::GetInstance().GetProgressGain() != 0; }
static void FlyTaskItem(const Callback<>& done) {
    EveryDayActivityManager& tasks = EveryDayActivityManager::GetInstance();
    CollectWindow::Fly("EveryDayCollectWindow",
                       {.text = fmt::format("+{}", tasks.GetProgressGain()),
                        .picture = tasks.GetCurrentTask()->Picture,
                        .arrived = [&tasks] { tasks.MarkProgressShown(); }},
                       done);
}

static Tournament* FindNewBells() {
    for (Tournament* const bells : BellTournament::GetBoth())
        if (bells->GetUnshownProgress() > 0) return bells;
    return nullptr;
}
static void FlyBells(const Callback<>& done) {
    Tournament& bells = *FindNewBells();
    CollectWindow::Fly("BellCollectWindow",
                       {.text = fmt::format("+{}", bells.GetUnshownProgress()),
                        .button = Replace(bells.GetName(), "Manager", ""),
                        .arrived = [&bells] { bells.SyncShownProgress(); }},
                       done);
}

template <class Manager>
static bool HasNews() {
    return Manager::GetInstance().HasUnshownProgress();
}
template <class Manager>
static void FlyNews(const char* window, const Callback<>& done) {
    CollectWindow::Fly(window, {.arrived = [] { Manager::GetInstance().SyncShownProgress(); }}, done);
}

static constexpr struct {
    bool (*isDue)();
    void (*fly)(const Callback<>& done);
} flights[] = {
    {HasTaskGain, FlyTaskItem},
    {HasNews<KeyActivityManager>, [](auto& done) { FlyNews<KeyActivityManager>("KeyActivityCollectWindow", done); }},
    {[] { return FindNewBells() != nullptr; }, FlyBells},
    {HasNews<SnowmanManager>, [](auto& done) { FlyNews<SnowmanManager>("SnowBallCollectWindow", done); }},
    {HasNews<HallowCollectManager>, [](auto& done) { FlyNews<HallowCollectManager>("PumpkinCollectWindow", done); }},
};

Routine ZazeMapLoaded::EntryRoutine() {
    MainWindow::GetInstance()->SetBlocked(true);
    co_await NextTick;
    mMap->ShowThief();
    const bool isFirstScene = LevelManager::GetFromScene() == SceneType::level_Init;
    co_await Seconds(isFirstScene ? 0 : 1); // the curtain may still be in front of a later one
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
    while (mFlight < std::size(flights) && !flights[mFlight].isDue()) ++mFlight;
    if (mFlight == std::size(flights)) {
        StartThief();
        co_return;
    }
    co_await Seconds(0.2f);
    flights[mFlight++].fly(Then(&ZazeMapLoaded::FlyNext));
}

void ZazeMapLoaded::OpenForThief(const std::string& window, const Callback<>& next) {
    EventWindow::Open(window, {}, next);
    mWayOn.Watch(window);
}

// Lets the thief run ahead of the player, who catches him by winning levels.
void ZazeMapLoaded::StartThief() {
    CatchThiefManager& chase = CatchThiefManager::GetInstance();
    if (!chase.CanStart()) return RunThief();
    mMap->ScrollToLevel(GetReachedLevel());
    chase.TryStart();
    OpenForThief("CatchThiefStartWindow", Then(&ZazeMapLoaded::RunThief));
}

void ZazeMapLoaded::RunThief() {
    mMap->ShowThief();
    CatchThiefManager& chase = CatchThiefManager::GetInstance();
    const int from = chase.GetThiefLevel(), to = chase.GetThiefTargetLevel();
    std::vector<Vec2> way;
    for (int level = from + 1; level <= to; ++level) way.push_back(mMap->GetLevelPosition(level));
    chase.SetThiefLevel(to);
    mMap->PlayThiefPath(way, Then(&ZazeMapLoaded::WalkOn));
}

void ZazeMapLoaded::WalkOn() { mMap->MoveAvatarToLevel(Then(&ZazeMapLoaded::EndThief)); }

void ZazeMapLoaded::EndThief() {
    if (CatchThiefManager::GetInstance().IsThiefReached())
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
