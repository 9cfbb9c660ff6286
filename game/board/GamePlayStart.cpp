// Starts a level, step by step up to the first tap, and clears the board.
#include "engine/device/Store.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/screen/BGImageSize.h"
#include "game/app/windows/BaseWindow.h"
#include "game/app/windows/PanelHelper.h"
#include "game/board/GamePlay.h"
#include "game/board/play/overlays/BallLauncherWindow.h"
#include "game/board/play/overlays/BalloonLauncherWindow.h"
#include "game/board/play/overlays/BigRocketPowerCollectWindow.h"
#include "game/board/play/overlays/BreadDropWindow.h"
#include "game/board/play/overlays/BubbleCannonWindow.h"
#include "game/board/play/overlays/ItemCollectWindow.h"
#include "game/board/play/overlays/RocketBoxWindow.h"
#include "game/platform/strategy/FeatureAndStrategyManager.h"

#include <fmt/format.h>

#include <algorithm>

template <class Overlay>
static void AddOverlay(Object& parent, const char* name) {
    parent.AddChild(name).Add<Overlay>();
}

void GamePlay::OnCreated() {
    sInstance = this;
    mCellContent = &GetObject().AddChild("cells");
    mContent = &GetObject().AddChild("content");
    mOverlays = &GetObject().AddChild("overlays"); // their late steps run in this order
    AddOverlay<ItemCollectWindow>(*mOverlays, "ItemCollectWindow");
    AddOverlay<BreadDropWindow>(*mOverlays, "BreadDropWindow");
    AddOverlay<BubbleCannonWindow>(*mOverlays, "BubbleCannonWindow");
    AddOverlay<BigRocketPowerCollectWindow>(*mOverlays, "BigRocketPowerCollectWindow");
    AddOverlay<BalloonLauncherWindow>(*mOverlays, "BalloonLauncherWindow");
    AddOverlay<RocketBoxWindow>(*mOverlays, "RocketBoxWindow");
    AddOverlay<BallLauncherWindow>(*mOverlays, "BallLauncherWindow");
}

void GamePlay::OnDestroyed() { mGameStatus.mBoardState = BoardState::none; }

// Gold levels and those of a series have a number, too, which means something else.
bool GamePlay::IsCurrentLevel() { return IsLevelKind(LevelKind::normal) && mLevelInfo->mIndex == GetReachedLevel(); }

// Tells analytics when the player meets a level for the first time, and whenever one starts.
static void ReportStart(bool fromResultWindow) {
    const int number = GamePlay::mLevelInfo->mIndex + 1;
    const std::string key = fmt::format("key_first_enter_level_{}", number);
    if (Store& store = Store::Get(); store.GetInt(key) == 0) {
        store.SetInt(key, 1);
        NativeBridge::SetAdjustEvent(number <= 25 ? fmt::format("first_enter_level_{}", number) : "");
    }
    NativeBridge::RunGameStart(number, 0);
    if (fromResultWindow) NativeBridge::RunGameStart(number, 1);
}

// Tells which players have their difficulty changed, by the strategies that held before this start.
void GamePlay::ReportAbTestGameMode() {
    using enum StrategyId;
    static constexpr StrategyId changes[] = {Reduce_Difficulty_1,   Reduce_Difficulty_2,   Reduce_Difficulty_3,
                                             Increase_Difficulty_1, Increase_Difficulty_2, Increase_Difficulty_3};
    const bool isChanged = IsCurrentLevel() && !mLevelInfo->HasRevisedVariant() &&
                           std::ranges::any_of(changes, FeatureAndStrategyManager::IsActive);
    NativeBridge::SetAbTestGameMode(isChanged ? "002" : "001");
}

static void ChooseDifficulty() {
    CurrentLevel::mDifficultyStrategy = StrategyId::none;
    FeatureAndStrategyManager* const strategies = FeatureAndStrategyManager::GetInstance();
    if (!strategies) return;
    strategies->EvaluateStrategies();
    CurrentLevel::mDifficultyStrategy = StrategyId(strategies->GetDifficultyId());
    strategies->StartDifficultyInterval();
}

// A level that can't be played starts nothing: no display, no lost life.
void GamePlay::StartLevel(bool fromResultWindow) {
    std::optional<LevelFile> level = ReadLevel(mLevelInfo->ChooseLevelFile());
    if (!level) return onLevelRefused();

    const bool isTimed = IsLevelKind(LevelKind::time_limited_level);
    PanelHelper::Open(isTimed ? "TimeLimitedLevelGamingWindow" : "GameWindow");
    if (PanelHelper* const panels = PanelHelper::GetInstance())
        panels->DestroyWindow(isTimed ? "GameWindow" : "TimeLimitedLevelGamingWindow");
    ReportAbTestGameMode();
    ReportStart(fromResultWindow);
    ChooseDifficulty();
    LoadLevel(std::move(*level));
    if (BGImageSize* const ground = BGImageSize::GetInstance()) ground->RefreshSprite();

    if (CurrentLevel::mScreenshotRun) return;
    const bool isHard = IsCurrentLevel() && mLevelInfo->mDifficulty != LevelDifficulty::normal;
    if (isHard && offerHelp()) OpenWindow("HardPackWindow", &GamePlay::ShowStartWindows);
    else ShowStartWindows();
}

// The next step comes when the window has done its work, or at once when there is none.
void GamePlay::OpenWindow(const std::string& name, void (GamePlay::*then)()) {
    bool isOpen = false;
    if (!outside::isSilent)
        PanelHelper::Open(name, [&](Object& window) {
            BaseWindow* const base = window.Get<BaseWindow>();
            if (base) base->SetOnClosed({this, then});
            isOpen = base;
        });
    if (!isOpen) (this->*then)();
}

void GamePlay::ShowStartWindows() {
    if (IsLevelKind(LevelKind::time_limited_level)) {
        PlayBoardEntry();
        ShowLevelGuide();
    } else if (IsLevelKind(LevelKind::gold_level)) {
        ShowStartTools();
    } else {
        OpenWindow("MissionTargetWindow", &GamePlay::ShowStartTools);
    }
}

void GamePlay::ShowStartTools() {
    PlayBoardEntry();
    OpenWindow("StartPropWindow", &GamePlay::ShowLevelGuide);
    onBoardEntry();
}

void GamePlay::ShowLevelGuide() { onFirstTurn(); }

void GamePlay::ClearBoard() {
    mGameStatus.mBoardState = BoardState::none;
    CancelCalls();
    for (BoardOverlay* const overlay : mOverlays->GetAll<BoardOverlay>()) overlay->Clear();
    mEntryScroll.Kill(); // or it would move the next level, and let taps through too early
    mContent->position = {};
    mContent->DestroyChildren();
    mCellContent->DestroyChildren();
    mTaps.clear();
    for (ItemData*& item : mItems) item = nullptr;
    ++mLevelRun; // so what still runs on has no gates to give back
}
