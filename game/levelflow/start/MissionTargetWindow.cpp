#include "game/levelflow/start/MissionTargetWindow.h"

#include "game/app/levels/ProgressManager.h"
#include "game/app/sound/AudioManager.h"
#include "game/app/widgets/PointerListener.h"
#include "game/board/GamePlay.h"

COMPONENT(MissionTargetWindow);

static constexpr float aboveScreen = 1000, LeavingTime = 0.3f;

void MissionTargetWindow::RestartLevel(LevelInfo& level) {
    GamePlay* const game = GamePlay::GetInstance();
    if (!game) return; // opened without a board, as developers do
    GamePlay::mLevelInfo = &level;
    mFadeIn = true;
    game->ClearBoard();
    game->StartLevel(true);
}

void MissionTargetWindow::OnCreated() {
    mFadeIn = false; // a level that shows no goals may have begun anew in the scene before
    PointerListener::Get(mButtonSpeedUp, false).onClick = {this, &MissionTargetWindow::OnSpeedUpClick};
}

// After a change of scene the screen is dark already. Only when a level takes the place of another one on the board, it
// grows dark just before the goals drop in.
Routine MissionTargetWindow::Drop() {
    const bool fades = std::exchange(mFadeIn, false);
    mButtonSpeedUp->SetActive(false);
    mUI->position = {0, aboveScreen};
    mBG->color.a = fades ? 0 : Shade::Dark;
    co_await Seconds(0.8f);
    if (fades) FadeTo(mBG, Shade::Dark, 0.3f);
    mGoals->Refresh();
    co_await Seconds(0.5f);
    AudioManager::PlaySound("qv_dialogin");
    mSequence = MoveYTo(mUI, -50, 0.3f, Ease::OutBack);
    co_await Seconds(0.3f);
    mButtonSpeedUp->SetActive(true);
    co_await Seconds(1.2f);
    AudioManager::PlaySound("qv_dialogout");
    Leave(Ease::InBack);
}

// The goals of the very first level can't be skipped.
void MissionTargetWindow::OnSpeedUpClick() {
    if (GetReachedLevel() <= 0) return;
    StopRoutines();
    Leave(Ease::OutSine);
}

void MissionTargetWindow::Leave(Ease ease) {
    mButtonSpeedUp->SetActive(false);
    FadeTo(mBG, 0, LeavingTime);
    mSequence = MoveYTo(mUI, aboveScreen, LeavingTime, ease).Then({this, &MissionTargetWindow::Finish});
}

void MissionTargetWindow::Finish() {
    mOnClosed();
    CallLater(0, {this, [this] { GetObject().SetActive(false); }});
}

void MissionTargetWindow::OnHidden() {
    mSequence.Kill();
    CancelCalls();
}
