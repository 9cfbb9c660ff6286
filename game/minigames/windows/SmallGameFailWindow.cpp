// The window of a small game that was lost: it takes that with a smile, and offers to try again at once.
#include "game/app/levels/CurrentLevel.h"
#include "game/app/loading/LevelManager.h"
#include "game/app/widgets/PointerListener.h"
#include "game/levelflow/start/MissionTargetWindow.h"
#include "game/minigames/SmallGameManager.h"
#include "game/minigames/scene/SmallGameRunningManager.h"
#include "game/minigames/timed/TimeLimitedLevelGamingWindow.h"
#include "game/minigames/windows/SmallGameResultWindow.h"

class SmallGameFailWindow : public SmallGameResultWindow {
    PART(Object, mBurnt); // what went wrong in a story
    PART(Object, mLate);  // and against the clock
    PART(Object, mRetryGroup);
    PART(Object, mButtonRetry);
    PART(Object, mQuitGroup);
    PART(Object, mButtonQuit);

    void OnCreated() override {
        OnClick(mButtonRetry, {this, &SmallGameFailWindow::Retry});
        OnClick(mButtonQuit, {this, &SmallGameFailWindow::Quit});
    }

    void OnShown() override {
        const SmallGameInfo* const game = SmallGameManager::GetInstance().GetCurrentInfo();
        const bool isLate = game && game->mKind == SmallGameKind::timeLimitGame;
        mBurnt->SetActive(!isLate);
        mLate->SetActive(isLate);
        ShowGroups({mTitleGroup, mRetryGroup, mQuitGroup}, "qv_game_lose");
    }

    void Retry() {
        const SmallGameInfo* const game = SmallGameManager::GetInstance().GetCurrentInfo();
        if (!game || !TakeChoice()) return;
        if (game->mKind == SmallGameKind::stickGame) {
            if (auto* const stories = SmallGameRunningManager::GetInstance()) stories->Restart();
        } else if (CurrentLevel::mLevelInfo) {
            MissionTargetWindow::RestartLevel(*CurrentLevel::mLevelInfo);
            if (auto* const clock = TimeLimitedLevelGamingWindow::GetInstance()) clock->Restart();
        }
    }

    void Quit() {
        if (TakeChoice()) LevelManager::SwitchScene(LevelManager::GetToScene(), SceneType::level_Main);
    }
};
COMPONENT(SmallGameFailWindow);
