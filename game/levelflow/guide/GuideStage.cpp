#include "game/levelflow/guide/GuideStage.h"

#include "game/app/widgets/Tint.h"
#include "game/board/GamePlay.h"
#include "game/board/records/BoardSpace.h"
#include "game/board/records/ItemKinds.h"
#include "game/levelflow/play/GamePlayLoaded.h"
#include "game/levelflow/play/GameWindow.h"

static void LetTap(const CellElement* view, bool takesTaps) {
    if (!view) return;
    if (Object* const collider = view->GetObject().Find("collider")) collider->catchesTaps = takesTaps;
}

// A lesson is about pieces and their covers: the ground stays dark below them.
static void TintCell(const CellData& cell, Color color) {
    const GamePlay& game = *GamePlay::GetInstance();
    if (const CellElement* const view = game.GetCellView(cell))
        for (const auto& part : view->GetObject().GetChildren())
            if (part.get() != view->GetGround()) CommonHelper::SetSpriteColor(part.get(), color);
    if (const ItemElement* const view = game.GetItemView(cell.mItemIndex))
        CommonHelper::SetSpriteColor(&view->GetObject(), color);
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

// The cells of a piece. Lessons name a large piece by any one of them.
static BoardBorder GetCovered(CellPos position) {
    const ItemData* const piece = GamePlay::GetInstance()->GetItemAt(position.mX, position.mY);
    const BoardBorder cell{position.mX, position.mX, position.mY, position.mY};
    const BoardBorder covered = piece ? GetFootprint(*piece) : cell;
    return covered.Contains(position.mX, position.mY) ? covered : cell;
}

void GuideStage::Light(CellPos position, bool takesTaps) {
    const GamePlay& game = *GamePlay::GetInstance();
    const BoardBorder covered = GetCovered(position);
    for (int x = covered.mMinX; x <= covered.mMaxX; ++x)
        for (int y = covered.mMinY; y <= covered.mMaxY; ++y)
            if (const CellData* const cell = game.GetCell(x, y)) {
                TintCell(*cell, {});
                LetTap(game.GetCellView(*cell), takesTaps);
            }
}

Rect GuideStage::GetPlace(const std::vector<CellPos>& cells) {
    const Object& board = *GamePlay::GetInstance()->mContent;
    Rect place{{1e6f, 1e6f}, {-1e6f, -1e6f}};
    for (const CellPos cell : cells) {
        const BoardBorder covered = GetCovered(cell);
        const Vec2 from = board.ToCanvas(GetCorner(covered.mMinX, covered.mMinY));
        const Vec2 to = board.ToCanvas(GetCorner(covered.mMaxX + 1, covered.mMaxY + 1));
        place = {Min(place.min, from), Max(place.max, to)};
    }
    return place;
}
