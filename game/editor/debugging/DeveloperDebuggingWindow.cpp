// All changes go through the managers, which save as they always do.
#include "game/editor/debugging/DeveloperDebuggingWindow.h"

#include "game/app/GameConfigManager.h"
#include "game/app/dialogs/SimpleInfoTipWindow.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/player/SummerDayActivityManager.h"
#include "game/app/widgets/FPSManager.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/PanelHelper.h"
#include "game/app/windows/WindowMotion.h"
#include "game/editor/debugging/DebuggingActions.h"
#include "game/editor/panel/EditorNumber.h"
#include "game/events/collect/jigsaw/PuzzleActivityManager.h"
#include "game/events/collect/snowman/SnowmanManager.h"
#include "game/events/collect/tree/PlantTreeManager.h"
#include "game/events/series/levels/SeriesLevels.h"
#include "game/platform/strategy/DifficultyAdjustmentManager.h"
#include "game/platform/strategy/FeatureAndStrategyManager.h"
#include "game/shop/piggy/PiggyBankManager.h"

#include <fmt/format.h>

COMPONENT(DeveloperDebuggingWindow);

void DeveloperDebuggingWindow::OnCreated() {
    ListenToFields();
    ListenToButtons();
}

void DeveloperDebuggingWindow::OnShown() {
    CommonHelper::PopInWindow(mUI, mBG);
    mInputField_GameConfig->text = std::to_string(GameConfigManager::GetInstance().GetConfigType());
    Refresh();
}

void DeveloperDebuggingWindow::Refresh() {
    mSignFPS->SetActive(FPSManager::GetInstance().IsShowFps());
    const FeatureAndStrategyManager* const features = FeatureAndStrategyManager::GetInstance();
    mTextTodayPlayTime->text = fmt::format("今日游戏时长：{}分钟", features ? features->GetTodayPlayMinutes() : 0);
    mTextDifficulty->text =
        fmt::format("显示难度：{}", DifficultyAdjustmentManager::GetInstance().GetShowDifficultyInfo());
    mTextSummerStatus->text = SummerDayActivityManager::GetRegionOverrideText();
}

void DeveloperDebuggingWindow::ListenToFields() {
    const auto listen = [this](InputField* field, auto act) {
        EditorNumber::OnEnded(field, this, [field, act](int number) {
            field->text = std::to_string(number);
            act(number);
        });
    };
    listen(mInputField_LevelStar, [](int level) {
        if (!ProgressManager::GetInstance().GetLevel(level - 1)) return;
        ProgressManager::GetInstance().SetStars(level - 1, 1);
        DebuggingActions::FocusMap(level);
    });
    listen(mInputField_Pos, &DebuggingActions::FocusMap);
    listen(mInputField_SnowMan, [](int count) { SnowmanManager::GetInstance().SetStageProgress(count); });
    listen(mInputField_PiggyBank, [](int coins) { PiggyBankManager::GetInstance().SetSavedCoins(coins); });
    listen(mInputField_GameConfig, [](int kind) {
        if (kind != 0) GameConfigManager::GetInstance().SetConfigType(kind);
    });
    listen(mInputField_FatherCopy,
           [](int level) { FindEvent<SeriesLevels>("MotherDayCopyManager")->SetLevelStars(level - 1, 1); });
    listen(mInputField_Summer,
           [](int level) { FindEvent<SeriesLevels>("SummerDayCopyManager")->SetLevelStars(level - 1, 1); });
}

void DeveloperDebuggingWindow::ListenToButtons() {
    const auto listen = [this](Object* button, auto act) {
        OnClick(button, {this, [this, act] {
                             act();
                             Refresh();
                         }});
    };
    listen(mButtonDeleteData, &DebuggingActions::AskToDeleteData);
    listen(mButtonDifficulty, [] {
        DifficultyAdjustmentManager& difficulty = DifficultyAdjustmentManager::GetInstance();
        difficulty.SetShowDifficultyInfo(difficulty.GetShowDifficultyInfo() == 0);
    });
    listen(mButtonFPS, [this] { ToggleFps(); });
    listen(mButtonSummerStatus, &SummerDayActivityManager::CycleRegionOverride);
    listen(mButtonGetPiece, [] {
        if (PuzzleActivityManager::GetInstance().AddLevelWin()) SimpleInfoTipWindow::Open("获得一个拼图碎片");
    });
    listen(mButtonStrategies, [this] { mStrategiesWidget->SetActive(true); });
    listen(mButtonTreeGrowUp, [] {
        PlantTreeManager::GetInstance().SetLevelProgress(5);
        PlantTreeManager::GetInstance().SetHasGrownUp(0);
    });
    OnClick(mButtonClose,
            {this, [this] {
                 CommonHelper::PopOutWindow(mUI, mBG, {this, [] { PanelHelper::Close("DeveloperDebuggingWindow"); }});
             }});
}

void DeveloperDebuggingWindow::ToggleFps() {
    FPSManager::GetInstance().ToggleShowFps();
    if (FPSManager::GetInstance().IsShowFps()) return PanelHelper::Open("FPSWindow");
    PanelHelper::Close("FPSWindow");
    NativeBridge::OnFpsWindowClosed();
}
