// The cells are made anew each time, since the board may have changed.
#include "game/editor/guide/EditorGuideWhiteItem.h"

#include "engine/picture/Image.h"
#include "game/app/widgets/PointerListener.h"
#include "game/board/records/BoardSpace.h"
#include "game/editor/board/LevelEditorManager.h"
#include "game/editor/board/PieceLook.h"
#include "game/editor/guide/EditorGuideWindow.h"

#include <algorithm>

COMPONENT(EditorGuideWhiteItem);

static Object& AddPlate(Object& parent, const char* picture, float size, Color color) {
    Object& plate = parent.AddChild(picture);
    plate.SetSize({size, size});
    Image& image = plate.Add<Image>();
    image.picture = picture;
    image.color = color;
    return plate;
}

void EditorGuideWhiteItem::OnCreated() {
    OnClick(mButtonClose, {this, [this] { GetObject().SetActive(false); }});
}

void EditorGuideWhiteItem::OnShown() {
    if (LevelEditorManager::GetInstance()) BuildCells();
    RefreshCells();
}

void EditorGuideWhiteItem::OnHidden() {
    mElements.clear();
    mContent_Element->DestroyChildren();
    mContent_Item->DestroyChildren();
}

void EditorGuideWhiteItem::BuildCells() {
    const EditorBoard& board = *LevelEditorManager::GetInstance();
    PieceLook::AddBoard(*mContent_Item, board);
    const BoardBorder& border = board.mEditorLevelInfo.mBorder;
    mContent_Element->position = GetMiddle(border) * -PieceLook::boardScale;
    for (int x = border.mMinX; x <= border.mMaxX; ++x)
        for (int y = border.mMinY; y <= border.mMaxY; ++y)
            if (board.IsBoardCell(x, y)) AddMarker({x, y});
}

void EditorGuideWhiteItem::AddMarker(CellPos cell) {
    constexpr float size = cellSize * PieceLook::boardScale;
    Object& marker = mContent_Element->AddChild("marker");
    marker.position = GetCentre(cell.mX, cell.mY) * PieceLook::boardScale;
    marker.SetSize({size, size});
    marker.catchesTaps = true;
    Object& black = AddPlate(marker, "white", size, {0, 0, 0, 0.55f});
    Object& select = AddPlate(marker, "badge_check", 30, {});
    select.position = {20, -20};
    mElements.push_back({cell, &select, &black});
    OnClick(&marker, {this, [this, cell] {
                          EditorGuideWindow::ToggleCell(EditorGuideWindow::GetGuide(*this), cell);
                          RefreshCells();
                      }});
}

void EditorGuideWhiteItem::RefreshCells() {
    const std::vector<CellPos>& lit = EditorGuideWindow::GetGuide(*this).mCells;
    for (const Marker& marker : mElements) {
        const bool isLit = std::ranges::count(lit, marker.cell) > 0;
        marker.select->SetActive(isLit);
        marker.black->SetActive(!isLit);
    }
}
