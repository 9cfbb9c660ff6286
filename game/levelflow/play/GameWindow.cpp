#include "game/levelflow/play/GameWindow.h"

#include "engine/picture/Group.h"
#include "engine/scene/Tween.h"
#include "game/app/CommonHelper.h"
#include "game/app/levels/LevelFiles.h"
#include "game/app/screen/SafeAreaManager.h"
#include "game/app/sound/AudioManager.h"
#include "game/app/texts/LanguageManager.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/widgets/ShowEffect.h"
#include "game/app/windows/PanelHelper.h"
#include "game/board/GamePlay.h"
#include "game/board/records/MascotMood.h"
#include "game/levelflow/play/LevelGift.h"
#include "game/levelflow/play/Mascot.h"
#include "game/levelflow/play/QuitConfirmWindow.h"
#include "game/levelflow/play/ToolBar.h"
#include "game/platform/strategy/DifficultyAdjustmentManager.h"

#include <fmt/format.h>

#include <algorithm>

COMPONENT(GameWindow);

void GameWindow::OnCreated() {
    sInstance = this;
    mAc_ESC = {this, &GameWindow::HandleBackKey};
    LanguageManager::GetInstance().onLanguageChanged.Add({this, &GameWindow::RefreshTexts});
}

void GameWindow::OnStarted() {
    OnClick(mButtonConfig, {this, &GameWindow::OnPauseButton});
    mTop->position.y -= SafeAreaManager::GetTopInset();
    mBottom->position.y += SafeAreaManager::GetBottomInset();
    mRightBottom->position.y += SafeAreaManager::GetBottomInset();
    for (std::size_t i = 0; i < mStarList.size(); ++i) {
        Object* const place = mStarList[i]->GetParent();
        place->position = place->GetParent()->GetRect().At({CommonHelper::StarParts[i], 0.5f});
    }
    RefreshTexts();
}

void GameWindow::OnHidden() {
    CancelCalls();
    EndScreenshots();
    BlockInput(false);
    mTextDifficultyInfo->text.clear();
}

void GameWindow::BeginLevel() {
    RefreshTexts();
    LevelGift::GetInstance()->HideGiftBox();
    ToolBar::GetInstance()->ClearToolHighlight();
    Mascot::GetInstance()->RemoveMascot();
}

// The other labels follow the language by themselves. This one has to fit with its number.
void GameWindow::RefreshTexts() {
    static constexpr float gap = 3, widest = 135;
    if (GamePlay::mLevelInfo) mTextLevelName->text = GamePlay::mLevelInfo->mLevelText;
    const float width = mTextLevel->GetPreferredSize().x + gap + mTextLevelName->GetPreferredSize().x;
    const float scale = std::min(1.f, widest / width);
    mTitle->scale = {scale, scale};
}

void GameWindow::OnUpdate() {
    const GamePlay* const game = GamePlay::GetInstance();
    if (!game) return;
    RefreshScore();
    RefreshStars();
    mTextMoveNum->text = std::to_string(GamePlay::mGameStatus.mMoveLimit - GamePlay::mGameStatus.mMovesUsed);
    RefreshTargets();
    if (DifficultyAdjustmentManager::GetInstance().GetShowDifficultyInfo() == 1)
        mTextDifficultyInfo->text =
            fmt::format("{:.2f} / {:.2f}", game->GetRemainingTargetFraction(), game->GetDifficultyFactor());
}

// The bar of the score grows at its own pace, and never shows more than there is.
void GameWindow::RefreshScore() {
    static constexpr float speed = 0.2f / 60; // of the bar, each tick
    const GameStatus& status = GamePlay::mGameStatus;
    const float full = float(status.mFullStarScore);
    const float ratio = full > 0 ? float(status.mScore) / full : 0;
    mShownFill = std::clamp(std::min(mShownFill + speed, ratio), 0.f, std::max(ratio, 0.f));
    mScoreFG->fill = std::min(mShownFill, 1.f);
    mTextScore->text = EditorModeSwitch::IsEditorMode ? fmt::format("{}/{}", status.mScore, status.mFullStarScore) : "";
}

void GameWindow::RefreshStars() {
    const std::size_t reached = std::size_t(CommonHelper::GetStarCount(mShownFill));
    for (std::size_t i = 0; i < mStarList.size(); ++i) {
        Object* const star = mStarList[i];
        if (star->IsActive() == (i < reached)) continue;
        KillTweens(star);
        star->SetActive(i < reached);
        if (i >= reached) continue;
        star->scale = {};
        Sequence(star).Append(ScaleTo(star, 2, 0.1f, Ease::OutSine)).Append(ScaleTo(star, 1, 0.1f, Ease::OutSine));
        if (Mascot* const fox = Mascot::GetInstance()) fox->RaiseMascotMood(MascotMood::smile);
    }
}

void GameWindow::RefreshTargets() {
    const auto& targets = GamePlay::GetInstance()->mTargetList;
    for (std::size_t i = 0; i < mTargetElementList.size(); ++i) {
        TargetElement* const slot = mTargetElementList[i];
        slot->GetObject().SetActive(i < targets.size());
        slot->ShowLine(i + 1 < targets.size());
        if (i < targets.size()) slot->SetTarget(targets[i]);
    }
}

void GameWindow::ShowLastMovesTip() {
    static constexpr float hidden = 500, shown = 27.15f; // above the screen, and just below the display
    AudioManager::PlaySound("qv_5movesTip");
    KillTweens(mMovesTip);
    mMovesTip->position = {0, hidden};
    mMovesTip->SetActive(true);
    Sequence(mMovesTip)
        .Append(MoveYTo(mMovesTip, shown, 0.5f, Ease::OutBounce))
        .Wait(1)
        .Append(MoveYTo(mMovesTip, hidden, 0.5f, Ease::Linear))
        .Then({this, [this] { mMovesTip->SetActive(false); }});
}

void GameWindow::BlockInputFor(float seconds) {
    BlockInput(true);
    CallLater(seconds, {this, [this] { BlockInput(false); }});
}

void GameWindow::ShowTools(bool isShown) {
    for (Object* const part : {mBottom.Get(), mRightBottom.Get()}) {
        Group& group = part->GetOrAdd<Group>();
        KillTweens(&group);
        FadeTo(&group, isShown, 0.2f);
    }
}

bool GameWindow::CanUseTools() {
    return !GamePlay::mGameStatus.mBoardLocked && GamePlay::mGameStatus.mInputLockCount <= 0;
}

void GameWindow::HandleBackKey() {
    const GameStatus& status = GamePlay::mGameStatus;
    if (!PanelHelper::IsOnTop(GetObject()) || mBlock->IsActive() || !CanUseTools() ||
        status.mPropMode != PropMode::none || status.mResultShown)
        return;
    QuitConfirmWindow::OpenBeforeReplay();
}

void GameWindow::OnPauseButton() {
    if (EditorModeSwitch::IsEditorMode) PanelHelper::Open("EditorPauseWindow");
    else if (CanUseTools()) PanelHelper::Open("GamePauseWindow");
}

Vec2 GameWindow::GetTargetScreenPosition(int slot) const {
    if (unsigned(slot) >= mTargetElementList.size()) return {};
    return mTargetElementList[std::size_t(slot)]->GetObject().ToCanvas();
}

void GameWindow::PlayTargetCollectEffect(const ItemCollectInfo& info) {
    if (unsigned(info.mTargetSlot) >= mTargetElementList.size()) return;
    PlayCollectEffect(mTargetElementList[std::size_t(info.mTargetSlot)]->GetObject(), {});
}

void GameWindow::PulseMovesCounter() {
    if (!sInstance) return;
    Object& counter = sInstance->mTextMoveNum->GetObject();
    sInstance->PlayCollectEffect(*counter.GetParent(), counter.position);
    KillTweens(&counter);
    counter.scale = {1, 1};
    ShakeScale(&counter, {1, 1}, 0.5f);
}

void GameWindow::PlayCollectEffect(Object& parent, Vec2 position) { ShowEffect(*mEffect_Collect, parent, position); }

static const Handler warningOfEnd(onFiveMovesLeft, &GameWindow::ShowLastMovesTip);
static const Handler placingCounters(findCounter, &GameWindow::GetTargetScreenPosition);
static const Handler countingGoals(onCollected, &GameWindow::PlayTargetCollectEffect);
