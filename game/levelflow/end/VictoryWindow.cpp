#include "game/levelflow/end/VictoryWindow.h"

#include "game/app/DatedEvent.h"
#include "game/app/GameConfigManager.h"
#include "game/app/levels/CurrentLevel.h"
#include "game/app/levels/LevelFiles.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/loading/CurtainCoverWindow.h"
#include "game/app/loading/LevelManager.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/PanelHelper.h"
#include "game/board/GameStatus.h"
#include "game/levelflow/start/MissionTargetWindow.h"
#include "game/levelflow/start/StartBoosters.h"
#include "game/platform/strategy/FeatureAndStrategyManager.h"

#include <algorithm>

COMPONENT(VictoryWindow);

static bool Shows(const char* event) { return DatedEvent::Find(event)->IsInVictoryWindow(); }

void VictoryWindow::OnCreated() {
    OnClick(mButtonNext, {this, &VictoryWindow::OnNextClick});
    OnClick(mButtonToEditor, {this, &VictoryWindow::OnEditorClick});
    mButtonToEditor->SetActive(EditorModeSwitch::IsEditorMode);
    for (Object* button : mButtonClose) OnClick(button, {this, &VictoryWindow::OnCloseClick});
}

void VictoryWindow::OnShown() {
    if (GameStatus::sCurrent.mBoardState == BoardState::none) return Dialog::OnShown(); // nothing was won
    mHadAdvert = std::exchange(PlayerDataManager::GetInstance().blShowGifDlgInGame, false);
    const bool hasJigsaw = Shows("PuzzleActivityManager"); // this win may open or end it
    const LevelWin& win = BookLevelWin();
    mPrompt = win.prompt;
    Dialog::OnShown(); // the strips look at their events in this moment, so the win has to be counted
    MakeRoomForSnowman();
    mLevelTitle->Show(*CurrentLevel::mLevelInfo);
    ShowPiggyBank();
    ShowStrips(win, hasJigsaw);
    mStars->onLanded = {this, [this, before = win.starsBefore](int star) {
                            if (star >= before && mPiggyGroup->IsActive())
                                mPiggyWidget->CollectFrom(mStars->GetPlace(star));
                        }};
    mStars->Play(win.stars);
    mGoals->Refresh();
    mTextScoreNum->text = std::to_string(GameStatus::sCurrent.mScore);
    FollowUp();
}

// While the snowman is being built, he stands at the foot of the screen. Where that is too low for him, the window
// moves up.
void VictoryWindow::MakeRoomForSnowman() {
    const float lift = Shows("SnowmanManager") ? 700 - GetObject().GetSize().y / 2 : 0;
    mUI->position.y = std::max(lift, 0.0f);
}

// From some level on, the piggy bank's coins take the place of the goals: these are always reached, so they tell
// nothing.
void VictoryWindow::ShowPiggyBank() {
    const int firstLevel = GameConfigManager::GetInstance().GetUnlockLevels().VictoryPiggyLevel;
    const bool showsPiggy = CurrentLevel::IsLevelKind(LevelKind::normal) && GetReachedLevel() >= firstLevel;
    mTargetGroup->SetActive(!showsPiggy);
    mPiggyGroup->SetActive(showsPiggy);
}

// Shows what the next prize needs: tickets of the lucky draw, or else pieces of a jigsaw.
void VictoryWindow::ShowStrips(const LevelWin& win, bool hasJigsaw) {
    const bool isNormal = CurrentLevel::IsLevelKind(LevelKind::normal), draws = Shows("LuckDrawManager");
    mLuckDrawWidget->GetObject().SetActive(isNormal && draws);
    mPuzzleWidget->GetObject().SetActive(isNormal && !draws && hasJigsaw);
    if (Shows("SnowmanManager")) return; // he stands in their place
    // The strips are shown after this, and can only play then.
    if (win.givers.contains("LuckDrawManager")) CallLater(0, {&*mLuckDrawWidget, &WinStrip::PlayWon});
    if (win.givers.contains("PuzzleActivityManager") && !draws) CallLater(0, {&*mPuzzleWidget, &WinStrip::PlayWon});
}

// The button for the next level may open the prompt before this does. Then no advert comes, either, since it would
// cover the prompt.
Routine VictoryWindow::FollowUp() {
    const bool hasPrompt = !mPrompt.empty();
    co_await Seconds(hasPrompt ? 1.5f : 0.3f);
    if (hasPrompt) OpenPrompt();
    else if (!mHadAdvert) NativeBridge::ShowInterstitialOnSuccess();
}

bool VictoryWindow::OpenPrompt() {
    const std::string window = std::exchange(mPrompt, "");
    return !window.empty() && PanelHelper::TryOpen(window);
}

void VictoryWindow::OnNextClick() {
    if (!OpenPrompt()) GoNext();
}

void VictoryWindow::OnCloseClick() {
    if (OpenPrompt()) return;
    CurrentLevel::mReturnFromWin = false;
    Close();
    LevelManager::SwitchScene(SceneType::level_GamePlay, SceneType::level_Main);
}

void VictoryWindow::OnEditorClick() {
    Close();
    LevelManager::SwitchScene(SceneType::level_GamePlay, SceneType::level_Editor);
}

// The first levels follow each other without a visit to the map.
void VictoryWindow::GoNext() {
    ProgressManager& progress = ProgressManager::GetInstance();
    const LevelInfo* const won = CurrentLevel::mLevelInfo;
    LevelInfo* const next = won ? progress.GetLevel(won->mIndex + 1) : nullptr;
    CurrentLevel::mReturnFromWin = next && CurrentLevel::mMapFromLevel < CurrentLevel::mMapToLevel;
    Close();
    const bool goesOn = progress.mCurrentLevel < GameConfigManager::GetInstance().GetUnlockLevels().AutoNextLevel ||
                        FeatureAndStrategyManager::IsActive(StrategyId::auto_next_level);
    if (!next || !goesOn || !CurrentLevel::IsLevelKind(LevelKind::normal))
        return LevelManager::SwitchScene(SceneType::level_GamePlay, SceneType::level_Main);
    PanelHelper::Open("CurtainCoverWindow", [next](Object& object) {
        auto* const curtain = object.Get<CurtainCoverWindow>();
        curtain->SetOnCovered({curtain, [next] {
                                   CurrentLevel::StandOnMap(next->mIndex);
                                   CurrentLevel::mStartBoosters.clear();
                                   AddStreakBombs(*next); // as the preview does, which he misses
                                   MissionTargetWindow::RestartLevel(*next);
                               }});
    });
}
