// What is dimmed, and what listens.
#include "game/levelflow/guide/GuideStage.h"

#include "game/app/Tint.h"
#include "game/board/GamePlay.h"
#include "game/levelflow/GamePlayLoaded.h"
#include "game/levelflow/GameWindow.h"

static void LetTap(const CellElement* view, bool takesTaps) {
    if (!view) return;
    if (Object* const collider = view->GetObject().Find("collider")) collider->SetActive(takesTaps);
}

// The frame belongs to the whole board: beside a single cell its parts would look broken off.
static void TintCell(const CellData& cell, Color color, bool withFrame) {
    const GamePlay& game = *GamePlay::GetInstance();
    if (const CellElement* const view = game.GetCellView(cell))
        for (const auto& part : view->GetObject().GetChildren())
            if (withFrame || part.get() != view->GetFrame()) CommonHelper::SetSpriteColor(part.get(), color);
    if (const ItemElement* const view = game.GetItemView(cell.mItemIndex))
        CommonHelper::SetSpriteColor(&view->GetObject(), color);
}

static void TintAll(Color color, bool takesTaps) {
    const GamePlay& game = *GamePlay::GetInstance();
    game.ForEachCell([&](const CellData& cell) {
        TintCell(cell, color, true);
        LetTap(game.GetCellView(cell), takesTaps);
    });
    GameWindow* const display = GameWindow::GetInstance();
    if (display) CommonHelper::TintHierarchy(&display->GetObject(), color);
    if (GamePlayLoaded::GetInstance())
        CommonHelper::TintHierarchy(GamePlayLoaded::GetInstance()->GetBackground(), color);
}

void GuideStage::Dim(float part) { TintAll(Lerp(Color(), CommonHelper::DimColor, part), false); }
void GuideStage::Restore(bool takesTaps) { TintAll({}, takesTaps); }

void GuideStage::Light(CellPos position, bool takesTaps) {
    const GamePlay& game = *GamePlay::GetInstance();
    const CellData* const cell = game.GetCell(position.mX, position.mY);
    if (!cell) return;
    TintCell(*cell, {}, false);
    LetTap(game.GetCellView(*cell), takesTaps);
}
