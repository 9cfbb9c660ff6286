#include "game/map/home/TelescopicStrip.h"

#include "game/app/GameConfigManager.h"
#include "game/app/GameLog.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/screen/SafeAreaManager.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/EventWindow.h"
#include "game/levelflow/start/PushLevelManager.h"
#include "game/map/home/MainWindow.h"
#include "game/map/home/UnlockTip.h"
#include "game/map/level/ZazeMap.h"
#include "game/shop/TopBarWidget.h"

COMPONENT(TelescopicStrip);
static const Handler closing(onCounterTapped, &TelescopicStrip::Close);

static constexpr int UnlockLevel = 15, PuzzleLevel = 20;
static constexpr float FoldTime = 0.2f;
static constexpr Vec2 OpenBy = {-80, 0}, BottomOpenBy = {0, -500};

void TelescopicStrip::OnCreated() {
    sInstance = this;
    mGroup->position.y += SafeAreaManager::GetBottomInset();
    mGroupPlace = mGroup->GetAnchoredPosition();
    mBottomPlace = mBottomGroup->GetAnchoredPosition();
}

void TelescopicStrip::OnShown() { mGroup->SetActive(GetReachedLevel() >= UnlockLevel); }

static void OpenStreak() {
    PushLevelManager::GetInstance().SetHasTip();
    EventWindow::Open("PushLvTipWindow_Prize", {MainWindow::GetInstance(), &MainWindow::OpenCurrentLevel});
}

void TelescopicStrip::OnStarted() {
    const UnlockLevelConfig& levels = GameConfigManager::GetInstance().GetUnlockLevels();
    OnClick(mButtonTelescopic, {this, [this] { SetOpen(!mIsOpen); }});
    BindFeature(mButtonPushLv, levels.PushLvLevel, OpenStreak);
    BindFeature(mButtonRanking, levels.RankingLevel, [] { EventWindow::Open("RankingWindow"); });
    BindFeature(mButtonPuzzle, PuzzleLevel, [] { EventWindow::Open("PuzzleListWindow"); });
}

void TelescopicStrip::BindFeature(Object* button, int unlockLevel, void (*open)()) {
    OnClick(button, {this, [=] {
                         if (GetReachedLevel() >= unlockLevel) open();
                         else ShowUnlockTip(unlockLevel);
                     }});
}

void TelescopicStrip::SetOpen(bool isOpen) {
    if (!mGroup->IsActive()) return GameLog::Log("仅在编辑器上输出，伸缩条功能未开放，中断");
    if (isOpen == mIsOpen) return;
    mIsOpen = isOpen;
    if (isOpen) mDrawer->Renew(); // its last button comes to where the finger is
    for (Tween& move : mMoves) move.Kill();
    mMoves = {MoveAnchoredTo(mGroup, mGroupPlace + (isOpen ? OpenBy : Vec2()), FoldTime, Ease::OutSine),
              MoveXTo(mDrawer, isOpen ? -mDrawer->GetSize().x - OpenBy.x : 0, FoldTime, Ease::OutSine),
              MoveAnchoredTo(mBottomGroup, mBottomPlace + (isOpen ? BottomOpenBy : Vec2()), FoldTime, Ease::OutSine),
              MoveXTo(mSeasonPanels, isOpen ? -GetObject().GetSize().x : 0, FoldTime, Ease::OutSine),
              ScaleTo(mSignArrow, {isOpen ? -1.f : 1.f, 1}, FoldTime)}; // turns over
    if (ZazeMap* const map = ZazeMap::GetInstance()) map->RefreshHomingButtons();
}
