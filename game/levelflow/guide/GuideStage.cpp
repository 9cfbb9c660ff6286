#include "game/levelflow/guide/GuideStage.h"

#include "game/app/widgets/Tint.h"
#include "game/board/GamePlay.h"
#include "game/levelflow/play/GamePlayLoaded.h"
#include "game/levelflow/play/GameWindow.h"

static void LetTap(const CellElement* view, bool takesTaps) {
    if (!view) return;
    if (Object* const collider = view->GetObject().Find("collider")) collider->catchesTaps = takesTaps;
}

// Pieces that were just tapped have left their cells, but are still seen.
static void TintAll(Color color) {
    const GamePlay& game = *GamePlay::GetInstance();
    CommonHelper::SetSpriteColor(game.mCellContent, color);
    for (const ItemElement* const piece : game.mContent->GetAll<ItemElement>())
        CommonHelper::SetSpriteColor(&piece->GetObject(), color);
    GameWindow* const display = GameWindow::GetInstance();
    if (display) CommonHelper::TintHierarchy(&display->GetObject(), color);
    if (GamePlayLoaded::GetInstance())
        CommonHelper::TintHierarchy(GamePlayLoaded::GetInstance()->GetBackground(), color);
}

static void AllowTaps(bool areAllowed) {
    const GamePlay& game = *GamePlay::GetInstance();
    game.ForEachCell([&](const CellData& cell) { LetTap(game.GetCellView(cell), areAllowed); });
}

void GuideStage::Dim() {
    TintAll(CommonHelper::DimColor);
    AllowTaps(false);
}

void GuideStage::Restore(bool takesTaps) {
    TintAll({});
    AllowTaps(takesTaps);
}

void GuideStage::Light(CellPos position, bool takesTaps) {
    const GamePlay& game = *GamePlay::GetInstance();
    const CellData* const cell = game.GetCell(position);
    if (!cell) return;
    if (const ItemElement* const piece = game.GetItemView(cell->mItemIndex))
        CommonHelper::SetSpriteColor(&piece->GetObject(), {});
    const CellElement* const view = game.GetCellView(*cell);
    LetTap(view, takesTaps);
    if (!view) return;
    for (Object* const cover : {view->GetBubble(), view->GetCage()}) CommonHelper::SetSpriteColor(cover, {});
}
