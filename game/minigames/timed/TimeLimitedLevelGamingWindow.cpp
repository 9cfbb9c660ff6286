#include "game/minigames/timed/TimeLimitedLevelGamingWindow.h"

#include "engine/device/Sound.h"
#include "engine/scene/Tween.h"
#include "game/app/CommonHelper.h"
#include "game/app/loading/LevelManager.h"
#include "game/app/screen/SafeAreaManager.h"
#include "game/app/sound/AudioManager.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/widgets/ShowEffect.h"
#include "game/app/windows/PanelHelper.h"
#include "game/board/GamePlay.h"
#include "game/board/elements/ElementTemplates.h"
#include "game/minigames/SmallGameManager.h"
#include "game/minigames/timed/MineObject.h"
#include "game/minigames/timed/TimeLimitedTrailElement.h"

#include <fmt/format.h>

#include <algorithm>

COMPONENT(TimeLimitedLevelGamingWindow);

static const Handler collecting(startTrail, &TimeLimitedLevelGamingWindow::SpawnTrail);
static const Handler waiting(areTrailsFlying, &TimeLimitedLevelGamingWindow::HasTrailsInFlight);

static constexpr float barLength = 223;
static constexpr int lastSeconds = 10;

static bool AreAllTargetsMet() { return GamePlay::GetInstance() && GamePlay::GetInstance()->AreAllTargetsMet(); }

static const LevelTarget* GetTarget() { // the only one that is shown
    const GamePlay* const game = GamePlay::GetInstance();
    return game && !game->mTargetList.empty() ? &game->mTargetList.front() : nullptr;
}

static float GetPart(int count, const LevelTarget& target) {
    return target.mRequired > 0 ? std::clamp(float(count) / float(target.mRequired), 0.f, 1.f) : 1;
}

void TimeLimitedLevelGamingWindow::OnCreated() {
    sInstance = this;
    OnClick(mButtonStop, {this, &TimeLimitedLevelGamingWindow::OnStopButton});
    OnClick(mButtonClose, {this, &TimeLimitedLevelGamingWindow::OnCloseButton});
}

void TimeLimitedLevelGamingWindow::OnStarted() { mTop->position.y -= SafeAreaManager::GetTopInset(); }

void TimeLimitedLevelGamingWindow::OnShown() { RunTimer(); }

void TimeLimitedLevelGamingWindow::OnHidden() { mAlertEffect->SetActive(false); }

void TimeLimitedLevelGamingWindow::Restart() {
    StopRoutines();
    RunTimer();
    RefreshTarget();
}

// --- The clock -------------------------------------------------------------------------------------------------------

static bool IsClockStopped() { return PanelHelper::IsShown("GuideWindow_Simple") || AreAllTargetsMet(); }

Routine TimeLimitedLevelGamingWindow::RunTimer() {
    mIsTimeOut = false;
    OfferStop(false);
    const int total = GamePlay::mLevelInfo ? GamePlay::mLevelInfo->mTimeLimit : 0;
    int remaining = total;
    ShowCountDown(remaining);
    KillTweens(mTimeProgress);
    mTimeProgress->fill = 1;
    mTimeProgress->color = {0, 1, 0};
    if (MineObject* const mine = MineObject::GetInstance()) mine->SetDrillProgress(1, 0);
    mAlertEffect->SetActive(false);
    co_await Seconds(1);
    while (true) {
        if (!IsClockStopped()) {
            mIsTimeOut = --remaining < 0;
            remaining = std::max(remaining, 0);
            ShowRemainingTime(float(remaining) / float(total));
            if (remaining <= lastSeconds && !mAlertEffect->IsActive()) {
                mAlertEffect->SetActive(true);
                AudioManager::PlaySound("qv_sound_time_out");
            }
        }
        ShowCountDown(remaining);
        co_await Seconds(1);
        if (!mIsTimeOut) continue;
        PanelHelper::Open("SmallGameFailWindow");
        co_return;
    }
}

void TimeLimitedLevelGamingWindow::ShowCountDown(int seconds) {
    mTextCountDown->text = CommonHelper::FormatTime(seconds);
}

// As the time runs out, the bar goes from green over yellow to red, and the music gets faster.
void TimeLimitedLevelGamingWindow::ShowRemainingTime(float part) {
    FillTo(mTimeProgress, part, 1, Ease::Linear);
    ColorTo(mTimeProgress, {std::min(2 * (1 - part), 1.f), std::min(2 * part, 1.f), 0}, 1, Ease::Linear);
    if (MineObject* const mine = MineObject::GetInstance()) mine->SetDrillProgress(part, 1);
    Sound::GetInstance().SetMusicPitch(1 + 0.2f * (1 - part) * (1 - part));
}

// --- The goal --------------------------------------------------------------------------------------------------------

void TimeLimitedLevelGamingWindow::RefreshTarget() {
    const LevelTarget* const target = GetTarget();
    if (!target) return;
    mTargetIcon->picture = GetTargetSpriteName(*target);
    mTextTargetNum->text = fmt::format("{}/{}", target->mArrived, target->mRequired);
    FillTo(mTargetProgress, GetPart(target->mArrived, *target), 0.2f, Ease::OutSine);
}

void TimeLimitedLevelGamingWindow::MoveProgressMarker() {
    if (const LevelTarget* const target = GetTarget())
        mTargetObject->SetAnchoredPosition({GetPart(target->mCount, *target) * barLength, 0});
}

void TimeLimitedLevelGamingWindow::BeginLevel() {
    mTrailCount = 0;
    mTrails->DestroyChildren();
    RefreshTarget();
    MoveProgressMarker();
}

void TimeLimitedLevelGamingWindow::SpawnTrail(const ItemCollectInfo& info) {
    const GamePlay* const game = GamePlay::GetInstance();
    Object* const trail = game ? (*mTrail)->Make(*mTrails) : nullptr;
    if (!trail) return;
    MoveProgressMarker();
    trail->position = mTrails->FromCanvas(game->mContent->ToCanvas(info.mWorldPosition));
    trail->SetActive(true);
    trail->Get<TimeLimitedTrailElement>()->Launch(info, mTrails->FromCanvas(mTargetObject->ToCanvas()));
    ++mTrailCount;
}

void TimeLimitedLevelGamingWindow::OnTrailArrived(const ItemCollectInfo& info, Vec2 point) {
    --mTrailCount;
    if (GamePlay* const game = GamePlay::GetInstance()) game->OnCollectArrived(info);
    RefreshTarget();
    AudioManager::PlaySound("qv_sound_button_clicked");
    ShowEffect(*mEffect_Collect, *mTrails, point);
}

// --- The end ---------------------------------------------------------------------------------------------------------

void TimeLimitedLevelGamingWindow::OfferStop(bool isOffered) {
    mButtonStop->catchesTaps = isOffered;
    mButtonStop->Get<Image>()->picture = isOffered ? "button_red" : "button_gray";
    mHandTip->SetActive(isOffered);
    mButtonClose->SetActive(!isOffered);
}

// From now on the player can't lose, so he gets the prize even if the game ends before he stops the clock.
void TimeLimitedLevelGamingWindow::EnableStopButton() {
    if (mIsTimeOut) return;
    OfferStop(true);
    SmallGameManager::GetInstance().FinishCurrent();
}

void TimeLimitedLevelGamingWindow::OnStopButton() {
    if (mIsTimeOut || !AreAllTargetsMet()) return;
    RunStopSequence();
    mButtonStop->catchesTaps = false;
    mHandTip->SetActive(false);
}

Routine TimeLimitedLevelGamingWindow::RunStopSequence() {
    if (MineObject* const mine = MineObject::GetInstance()) {
        mine->SetDrillProgress(1, 1);
        mine->StopDrill();
    }
    co_await Seconds(1);
    if (MineObject* const mine = MineObject::GetInstance()) mine->PlayIdle();
    mAlertEffect->SetActive(false);
    co_await Seconds(1);
    PanelHelper::Open("SmallGameWinWindow");
}

// Leaving costs nothing. What still arrives is too late: behind the curtain the player wouldn't see that he has won, or
// lost.
void TimeLimitedLevelGamingWindow::OnCloseButton() {
    StopRoutines();
    mIsTimeOut = true;
    LevelManager::SwitchScene(SceneType::level_GamePlay, SceneType::level_Main);
}
