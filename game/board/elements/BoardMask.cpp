#include "game/board/elements/BoardMask.h"

#include "engine/picture/Pictures.h"
#include "engine/scene/Object.h"
#include "game/board/Board.h"
#include "game/board/records/BoardSpace.h"

static constexpr int pixelsPerCell = 16;

void BoardMask::Cover(const Board& board) {
    const BoardBorder& border = board.mBorder;
    const int columns = border.mMaxX - border.mMinX + 1, rows = border.mMaxY - border.mMinY + 1;
    Pixels pixels{columns * pixelsPerCell, rows * pixelsPerCell, {}};
    for (int y = 0; y < pixels.height; ++y)
        for (int x = 0; x < pixels.width; ++x) {
            const bool isInside = board.GetCell(border.mMinX + x / pixelsPerCell, border.mMaxY - y / pixelsPerCell);
            pixels.rgba.insert(pixels.rgba.end(), 4, isInside ? 255 : 0);
        }
    picture = "board shape";
    mShape = Pictures::GetInstance().Add(picture, std::move(pixels));
    GetObject().pivot = {0, 0};
    GetObject().position = GetCorner(border.mMinX, border.mMinY);
    GetObject().SetSize(GetCorner(columns, rows));
}
