#include "game/board/elements/BoardMask.h"

#include "engine/picture/Pictures.h"
#include "engine/scene/Object.h"
#include "game/board/Board.h"
#include "game/board/records/BoardSpace.h"

#include <algorithm>

// A cell shows a little more than itself, so pieces that shake there aren't cut off. But nothing above it: those that
// fall in come from under the frame.
static constexpr int pixelsPerCell = 38, shownWidth = 41, shownHeight = 43;

void BoardMask::Cover(const Board& board) {
    const BoardBorder& border = board.mBorder;
    const int width = (border.mMaxX - border.mMinX) * pixelsPerCell + shownWidth;
    const int height = (border.mMaxY - border.mMinY) * pixelsPerCell + shownHeight;
    Pixels pixels{width, height, std::vector<std::uint8_t>(std::size_t(4 * width * height))};
    board.ForEachCell([&](const CellData& cell) {
        const int left = (cell.mX - border.mMinX) * pixelsPerCell, top = (border.mMaxY - cell.mY) * pixelsPerCell;
        for (int y = top; y < top + shownHeight; ++y)
            std::fill_n(pixels.rgba.begin() + 4 * (y * width + left), 4 * shownWidth, 255);
    });
    picture = "board shape";
    mShape = Pictures::GetInstance().Add(picture, std::move(pixels));
    GetObject().pivot = {0.5f, 1};
    GetObject().position = {GetMiddle(border).x, GetCorner(0, border.mMaxY + 1).y};
    GetObject().SetSize(Vec2{float(width), float(height)} * (cellSize / pixelsPerCell));
}
