#include "game/levelflow/play/ToolBar.h"

#include "engine/picture/Animator.h"
#include "engine/picture/Image.h"
#include "engine/scene/Tween.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/player/AppOpenCountManager.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/player/Prize.h"
#include "game/app/sound/AudioManager.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/widgets/Tint.h"
#include "game/app/windows/PanelHelper.h"
#include "game/board/GamePlay.h"
#include "game/levelflow/guide/LevelGuide.h"
#include "game/levelflow/play/GamePlayLoaded.h"
#include "game/levelflow/play/GameWindow.h"
#include "game/shop/BuyPropWindow.h"

#include <algorithm>

COMPONENT(ToolBar);

static constexpr Color UsingProp_Black{0.2f, 0.2f, 0.2f, 1};

void ToolBar::OnStarted() {
    for (std::size_t i = 0; i < std::size(PropElement::tools); ++i)
        OnClick(mPropElementList[i]->GetButton(), {this, [this, i] { OnToolButton(PropElement::tools[i].prize); }});
}

void ToolBar::OnUpdate() {
    for (std::size_t i = 0; i < std::size(PropElement::tools); ++i) mPropElementList[i]->Refresh(PropElement::tools[i]);
    if (GamePlay* const game = GamePlay::GetInstance()) // a tap on the board spends what is in the hand
        game->GetObject().costs = GamePlay::mGameStatus.mPropMode != PropMode::none;
}

void ToolBar::OnToolButton(PrizeType prize) {
    const auto tool = std::ranges::find(PropElement::tools, prize, &PropElement::Tool::prize);
    if (tool == std::end(PropElement::tools) || !GameWindow::CanUseTools()) return;
    LevelGuide::GuideNext();
    PropMode& inHand = GamePlay::mGameStatus.mPropMode;
    if (*FindCount(prize) <= 0) {
        PanelHelper::Open("BuyPropWindow", [&](Object& window) { // who buys it takes it
            window.Get<BuyPropWindow>()->SetProp(prize, {this, &ToolBar::OnToolButton});
        });
    } else if (inHand == PropMode::none) {
        inHand = tool->mode;
        HighlightTool(std::size_t(tool - PropElement::tools));
        mTaken->Renew(); // a double tap doesn't put it back
    } else if (inHand == tool->mode) {
        inHand = PropMode::none;
        ClearToolHighlight();
        mTaken->Renew(); // nor take it again
    }
}

void ToolBar::TintDisplay(Color color) {
    CommonHelper::TintHierarchy(&GetObject(), color);
    if (GamePlayLoaded::GetInstance())
        CommonHelper::TintHierarchy(GamePlayLoaded::GetInstance()->GetBackground(), color);
}

void ToolBar::HighlightTool(std::size_t index) {
    mTaken = &mPropElementList[index]->GetObject();
    TintDisplay(UsingProp_Black);
    CommonHelper::TintHierarchy(mTaken, {});
    GetObject().Get<GameWindow>()->AllowPause(false);
}

void ToolBar::ClearToolHighlight() {
    TintDisplay({});
    GetObject().Get<GameWindow>()->AllowPause(true);
}

void ToolBar::UseBooster(PropMode mode, Vec2 point, CellPos cell) {
    const auto tool = std::ranges::find(PropElement::tools, mode, &PropElement::Tool::mode);
    if (tool == std::end(PropElement::tools)) return;
    ClearToolHighlight();
    if (mode == PropMode::hammer) StrikeHammer(point, cell);
    else GetObject().Get<GameWindow>()->BlockInputFor(1);
    Pay(*tool);
}

// In the level that teaches a tool, its first use is free.
static bool IsFree(const PropElement::Tool& tool) {
    return GetReachedLevel() == tool.unlockLevel && GamePlay::IsCurrentLevel() && PanelHelper::IsShown(tool.tutorial);
}

void ToolBar::Pay(const PropElement::Tool& tool) {
    CloudCount& count = *FindCount(tool.prize);
    count = std::max(0, count - (IsFree(tool) ? 0 : 1));
    PlayerDataManager::GetInstance().Save();
    NativeBridge::SetAdjustEvent(tool.event);
    if (AppOpenCountManager::GetInstance().IsOnDays5To7())
        NativeBridge::SetAdjustEvent(std::string(tool.event) + "_on_days_5_to_7");
}

// The hammer flies from its button to the cell, strikes, and flies back.
void ToolBar::StrikeHammer(Vec2 point, CellPos cell) {
    static constexpr float flight = 0.25f;
    const Vec2 from = GetObject().FromCanvas(mPropElementList[0]->GetObject().ToCanvas());
    const Vec2 to = GetObject().FromCanvas(GamePlay::GetInstance()->GetObject().ToCanvas(point));
    GamePlay::GetInstance()->BeginEndHold(); // it may still win the level
    GetObject().Get<GameWindow>()->BlockInput(true);
    mHammerObj->SetActive(true);
    mHammerObj->position = from;
    Sequence(this)
        .Append(MoveTo(mHammerObj, to, flight))
        .Call({this, [this, point, cell] { HitAfterDelay(point, cell); }})
        .Wait(1)
        .Append(MoveTo(mHammerObj, from, flight))
        .Then({this, [this] {
                   mHammerObj->SetActive(false);
                   GetObject().Get<GameWindow>()->BlockInput(false);
               }});
}

Routine ToolBar::HitAfterDelay(Vec2 point, CellPos cell) {
    mHammerObj->Find("hammer")->Get<Animator>()->Play("hammer_do");
    const int level = GamePlay::GetInstance()->GetLevelRun();
    co_await Seconds(0.72f);
    GamePlay* const game = GamePlay::GetInstance();
    if (!game || game->GetLevelRun() != level) co_return;
    game->EndEndHold();
    game->HitCell(cell.mX, cell.mY, 1);
    game->PlayEffect("mEffect_magic_Hammer_do", point, 3);
    AudioManager::PlaySound("qv_sound_UI_daoju_hammer");
}

static const Handler spending(onToolUsed, [](PropMode tool, Vec2 point, CellPos cell) {
    if (ToolBar* const tools = ToolBar::GetInstance()) tools->UseBooster(tool, point, cell);
    LevelGuide::GuideNext();
});
static const Handler puttingBack(onToolPutBack, &ToolBar::ClearToolHighlight);
