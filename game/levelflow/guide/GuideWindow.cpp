#include "game/levelflow/guide/GuideWindow.h"

#include "engine/base/Choose.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/player/Prize.h"
#include "game/app/screen/SafeAreaManager.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/widgets/Tint.h"
#include "game/app/windows/PanelHelper.h"
#include "game/board/GamePlay.h"
#include "game/board/records/BoardSpace.h"
#include "game/board/records/ItemKinds.h"
#include "game/levelflow/guide/GuideStage.h"
#include "game/levelflow/play/GameWindow.h"
#include "game/levelflow/play/PropElement.h"
#include "game/levelflow/play/ToolBar.h"

#include <algorithm>

COMPONENT(GuideWindow);

void GuideWindow::OnCreated() {
    if (mNext) OnClick(mNext, {this, &GuideWindow::GoOn});
    if (!mArrow) return;
    for (Object* const part : {mTip_1.Get(), mArrow.Get()}) // with the tool at which it points
        part->position.y += SafeAreaManager::GetBottomInset();
}

void GuideWindow::ShowText(const std::string& text, bool isRace) {
    mTip_1->GetAll<Label>().front()->text = text;
    if (isRace) mTip_1->position = {0, -60};
    PointerListener::Get(mNext, false).mPressScale = false;
}

// The player may have left the level in the middle of the lesson.
void GuideWindow::OnHidden() {
    ShowOnly({});
    PropElement::mCurCanUseProp = PrizeType::autoMax;
}

void GuideWindow::GuideNext() {
    const bool onlyShines = mStep < mSteps.size() && mSteps[mStep] == "pieces";
    if (!onlyShines) GoOn();
}

void GuideWindow::GoOn() {
    ++mStep;
    TakeStep();
}

// The first step waits for a tick: the board is drawn before it is dimmed, and whoever has opened the window can set
// its text.
Routine GuideWindow::Begin() {
    ShowOnly({});
    co_await NextTick;
    if (!GamePlay::GetInstance()) co_return; // opened without a board, as developers do
    mStep = 0;
    TakeStep();
}

Routine GuideWindow::NextAfter(float seconds) {
    co_await Seconds(seconds);
    GoOn();
}

Routine GuideWindow::CloseSoon() {
    co_await Seconds(0.1f);
    PanelHelper::Close(GetObject().name);
}

void GuideWindow::TakeStep() {
    static const struct {
        std::string_view name;
        void (GuideWindow::*take)();
    } steps[] = {
        {"cells", &GuideWindow::TeachCells},   {"pieces", &GuideWindow::TeachPieces},
        {"settle", &GuideWindow::LetSettle},   {"booster", &GuideWindow::TeachBooster},
        {"goals", &GuideWindow::TeachGoals},   {"tool", &GuideWindow::TeachTool},
        {"target", &GuideWindow::TeachTarget}, {"end", &GuideWindow::End},
    };
    if (mStep >= mSteps.size()) return;
    GameWindow* const display = GameWindow::GetInstance();
    if (display) display->AllowPause(false);
    PropElement::mCurCanUseProp = PrizeType::none; // TeachTool allows its own
    for (const auto& step : steps)
        if (step.name == mSteps[mStep]) return (this->*step.take)();
}

// When a level was drawn anew, what the lesson is about may be missing.
static bool HasSomethingToTap(const std::vector<CellPos>& cells) {
    GamePlay& game = *GamePlay::GetInstance();
    game.UpdateGroups(false);
    return std::ranges::any_of(cells, [&](CellPos place) {
        const CellData* const cell = game.GetCell(place);
        if (!cell || cell->IsCovered() || cell->mChains > 0) return false;
        const ItemData* const item = game.GetItemData(cell->mItemIndex);
        const std::vector<int>* const group = item ? game.GetGroupOf(item->mIndex) : nullptr;
        return (item && GamePlay::IsBooster(item->mItemType)) || (group && group->size() > 1);
    });
}

// All else is dimmed.
static void LightCells(const std::vector<CellPos>& cells, bool takeTaps) {
    GuideStage::Dim();
    for (const CellPos cell : cells) GuideStage::Light(cell, takeTaps);
}

void GuideWindow::TeachCells() {
    if (!HasSomethingToTap(GamePlay::mGameStatus.mGuideCells)) return End(); // the board would wait for ever
    ShowOnly({&mTip_1, &mHand});
    const std::vector<CellPos>& cells = GamePlay::mGameStatus.mGuideCells;
    LightCells(cells, true);
    if (mTarget->x > 0) return PointAt({int(mTarget->x), int(mTarget->y)});
    const auto middle = std::ranges::find(cells, 50, &CellPos::mX);
    if (middle != cells.end()) PointAt(*middle);
}

void GuideWindow::TeachPieces() {
    ShowOnly({&mTip_1, &mNext});
    LightCells(GamePlay::mGameStatus.mGuideCells, false);
}

void GuideWindow::LetSettle() {
    ShowOnly({});
    GuideStage::Restore(false);
    NextAfter(1);
}

void GuideWindow::TeachBooster() {
    const std::vector<ItemData*> boosters =
        GamePlay::GetInstance()->GetElementsOfKind(ParseItemType(*mBooster), true, false, false);
    if (boosters.empty()) return End(); // the player found another way
    ShowOnly({&mTip_2, &mHand});
    std::vector<CellPos> cells;
    for (const ItemData* const booster : boosters) cells.push_back({booster->mX, booster->mY});
    LightCells(cells, true);
    PointAt(cells.front());
}

void GuideWindow::TeachGoals() {
    ShowOnly({&mTip_2, &mNext});
    GuideStage::Dim();
    if (GameWindow::GetInstance()) CommonHelper::TintHierarchy(GameWindow::GetInstance()->GetGoalPanel(), {});
}

void GuideWindow::TeachTool() {
    const PropElement::Tool& tool = PropElement::tools[mTool];
    ShowOnly({&mTip_1, &mArrow});
    GuideStage::Dim();
    if (ToolBar::GetInstance()) CommonHelper::TintHierarchy(ToolBar::GetInstance()->GetTool(mTool), {});
    PropElement::mCurCanUseProp = tool.prize;
    CloudCount& count = *FindCount(tool.prize);
    if (count <= 0) count = 1;
    PlayerDataManager::GetInstance().Save();
}

void GuideWindow::TeachTarget() {
    const auto target = ChooseTarget();
    if (!target) return End();
    ShowOnly({&mHand});
    GuideStage::Light(*target);
    PointAt(*target);
}

// The Ferris wheel needs a free cube, other tools take any cell. When the level was drawn anew, another cell will do.
std::optional<CellPos> GuideWindow::ChooseTarget() const {
    const CellPos wanted{int(mTarget->x), int(mTarget->y)};
    const GamePlay& game = *GamePlay::GetInstance();
    const bool needsCube = PropElement::tools[mTool].prize == PrizeType::prop_ferrisWheel;
    if (!needsCube && game.GetItemAt(wanted.mX, wanted.mY)) return wanted;
    std::vector<CellPos> cubes;
    for (const ItemData* const cube : game.GetElementsOfKind(EItemType::cube, true, false, false))
        cubes.push_back({cube->mX, cube->mY});
    if (cubes.empty()) return std::nullopt;
    if (std::ranges::find(cubes, wanted) != cubes.end()) return wanted;
    return ChooseFrom(cubes, LookRandom());
}

void GuideWindow::End() {
    mStep = mSteps.size();
    GuideStage::Restore(true);
    if (GameWindow* const display = GameWindow::GetInstance()) display->AllowPause(true);
    if (mNext || mTool >= 0) CloseSoon();
    else PanelHelper::Close(GetObject().name);
}

// The tools make room for the Next button.
void GuideWindow::ShowOnly(std::initializer_list<const Part<Object>*> parts) {
    for (const Part<Object>* const each : {&mTip_1, &mTip_2, &mHand, &mArrow, &mNext})
        if (*each) (*each)->SetActive(std::ranges::find(parts, each) != parts.end());
    if (GameWindow::GetInstance()) GameWindow::GetInstance()->ShowTools(!mNext || !mNext->IsActive());
}

void GuideWindow::PointAt(CellPos cell) {
    if (!mHand) return;
    mHand->SetCanvasPosition(GamePlay::GetInstance()->mContent->ToCanvas(GetCentre(cell.mX, cell.mY)));
}
