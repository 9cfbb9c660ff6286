#include "game/levelflow/play/QuitConfirmWindow.h"

#include "game/app/native/NativeBridge.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/player/SummerDayActivityManager.h"
#include "game/app/sound/AudioManager.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/PanelHelper.h"
#include "game/board/GamePlay.h"
#include "game/platform/strategy/FeatureAndStrategyManager.h"

COMPONENT(QuitConfirmWindow);

static void OpenReplay() {
    const bool isGold = GamePlay::IsLevelKind(LevelKind::gold_level);
    PanelHelper::Open(isGold ? SummerDayActivityManager::ForPlayer("GoldLevelReplayWindow_Other") : "ReplayWindow");
}

void QuitConfirmWindow::OpenBeforeReplay() {
    PanelHelper::Open("QuitConfirmWindow", [](Object& object) {
        QuitConfirmWindow* const window = object.Get<QuitConfirmWindow>();
        window->SetQuitAction({window, &OpenReplay});
    });
}

void QuitConfirmWindow::OnStarted() {
    OnClick(mButtonContinue, {this, &QuitConfirmWindow::Close});
    OnClick(mButtonQuit, {this, &QuitConfirmWindow::OnQuitButton});
}

void QuitConfirmWindow::OnShown() {
    Dialog::OnShown();
    mLosses->Refresh();
}

void QuitConfirmWindow::OnQuitButton() {
    bool& isOver = GamePlay::mGameStatus.mResultShown; // a board that still settles neither wins nor loses any more
    if (std::exchange(isOver, true)) return;
    NativeBridge::SetUmengWin(GamePlay::mLevelInfo->mIndex + 1, 2);
    NativeBridge::ShowInterstitialOnPause();
    CallLater(0, {this, [this] { GetObject().SetActive(false); }});
    PlayerDataManager::GetInstance().UseLife();
    PlayerDataManager::GetInstance().SetPlayerInGame(false);
    auto* const strategies = FeatureAndStrategyManager::GetInstance();
    if (strategies && GamePlay::IsCurrentLevel()) strategies->AddFail();
    onLevelLost();
    AudioManager::FadeOutMusic(1);
    mQuitAction();
}
