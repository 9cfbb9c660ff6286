// Tells that a won level has brought a new small game, which may be played at once, over the board.
#include "engine/picture/Image.h"
#include "engine/scene/Part.h"
#include "engine/scene/Tween.h"
#include "game/app/loading/CurtainCoverWindow.h"
#include "game/app/loading/LevelManager.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/BaseWindow.h"
#include "game/app/windows/PanelHelper.h"
#include "game/levelflow/start/MissionTargetWindow.h"
#include "game/minigames/SmallGameManager.h"
#include "game/minigames/timed/TimeLimitedLevelManager.h"

class SmallGameUnlockTipWindow : public BaseWindow {
    PART(Object, mUI);
    PART(Image, mBlack);
    PART(Object, mButtonPlay);
    PART(Object, mButtonSkip);

    void OnCreated() override {
        OnClick(mButtonPlay, {this, &SmallGameUnlockTipWindow::Play});
        OnClick(mButtonSkip, {this, &SmallGameUnlockTipWindow::Skip});
    }

    void OnShown() override {
        KillTweens(mBlack);
        mBlack->color = {0, 0, 0, 0};
        FadeTo(mBlack, 0.8f, 0.3f);
        mUI->SetActive(true);
        mUI->scale = {0, 0};
        ScaleTo(mUI, 1, 0.3f, Ease::OutBack);
    }

    void Skip() {
        mUI->SetActive(false);
        FadeTo(mBlack, 0, 0.3f).Then({this, [this] { GetObject().SetActive(false); }});
    }

    void Play() {
        SmallGameManager& games = SmallGameManager::GetInstance();
        const SmallGameInfo* const game = games.GetInfo(games.GetLastUndone());
        if (!game) return;
        games.mCurrentId = game->mGameId;
        if (game->mKind == SmallGameKind::stickGame)
            return LevelManager::SwitchScene(SceneType::level_GamePlay, SceneType::level_SmallGame);
        if (LevelInfo* const level = TimeLimitedLevelManager::GetInstance().GetLevel(game->mTimeLimitedIndex))
            PanelHelper::Open("CurtainCoverWindow", [&](Object& object) {
                object.Get<CurtainCoverWindow>()->SetOnCovered({this, [this, level] { Start(*level); }});
            });
    }

    // The new level takes the place of the won one while the curtain is closed.
    void Start(LevelInfo& level) {
        MissionTargetWindow::RestartLevel(level);
        GetObject().SetActive(false);
        PanelHelper::Close("VictoryWindow");
    }
};
COMPONENT(SmallGameUnlockTipWindow);
