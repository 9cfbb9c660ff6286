// Made anew each time, since the board may have changed.
#include "game/editor/guide/EditorGuideWhiteItem.h"

#include "engine/picture/Image.h"
#include "game/app/widgets/PointerListener.h"
#include "game/board/records/BoardSpace.h"
#include "game/editor/board/LevelEditorManager.h"
#include "game/editor/board/PieceLook.h"
#include "game/editor/guide/EditorGuideWindow.h"

#include <algorithm>

COMPONENT(EditorGuideWhiteItem);

static constexpr float pitch = 76; // of the cells, on the screen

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
    const BoardBorder& border = board.mEditorLevelInfo.mBorder;
    for (int x = border.mMinX; x <= border.mMaxX; ++x)
        for (int y = border.mMinY; y <= border.mMaxY; ++y) {
            if (!board.IsBoardCell(x, y)) continue;
            Object& piece = mContent_Item->AddChild("piece");
            piece.position = Vec2{float(x), float(y)} * pitch;
            piece.scale = Vec2{1, 1} * (pitch / cellSize);
            PieceLook::AddSprite(piece, (x + y) % 2 ? "cell_alt" : "cell", GetCentre(0, 0), -1);
            PieceLook::AddPiece(piece, *board.GetCell(x, y));
            PieceLook::AddCovers(piece, *board.GetCell(x, y));

            Object& marker = mContent_Element->AddChild("marker");
            marker.position = Vec2{float(x) + 0.5f, float(y) + 0.5f} * pitch;
            marker.SetSize({pitch, pitch});
            marker.catchesTaps = true;
            Object& black = AddPlate(marker, "white", pitch, {0, 0, 0, 0.55f});
            Object& select = AddPlate(marker, "badge_check", 30, {});
            select.position = {20, -20};
            mElements.push_back({{x, y}, &select, &black});
            OnClick(&marker, {this, [this, x, y] {
                                  EditorGuideWindow::ToggleCell(EditorGuideWindow::GetGuide(*this), {x, y});
                                  RefreshCells();
                              }});
        }
    const Vec2 middle{float(border.mMinX + border.mMaxX + 1) * pitch / 2,
                      float(border.mMinY + border.mMaxY + 1) * pitch / 2};
    mContent_Element->position = mContent_Item->position = middle * -1;
}

void EditorGuideWhiteItem::RefreshCells() {
    const std::vector<CellPos>& lit = EditorGuideWindow::GetGuide(*this).mCells;
    for (const Marker& marker : mElements) {
        const bool isLit = std::ranges::count(lit, marker.cell) > 0;
        marker.select->SetActive(isLit);
        marker.black->SetActive(!isLit);
    }
}
