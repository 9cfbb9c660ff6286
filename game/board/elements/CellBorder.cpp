#include "game/board/elements/CellBorder.h"

namespace {

struct Corner {
    CellPos side, diagonal; // from the cell
    BorderPiece piece;
};

// Where the frame turns outwards, around a corner of the cell itself.
constexpr Corner outerCorners[] = {
    {{}, {-1, 1}, {"border_top_left", {-0.36f, 0.36f}}},
    {{}, {1, 1}, {"border_top_right", {0.36f, 0.36f}}},
    {{}, {-1, -1}, {"border_bottom_left", {-0.36f, -0.39f}}},
    {{}, {1, -1}, {"border_bottom_right", {0.36f, -0.39f}}},
};

// Where the frame turns inwards: the cell beside this one is free, and the diagonal one isn't.
constexpr Corner innerCorners[] = {
    {{0, 1}, {-1, 1}, {"border_inner_top_right", {-0.32f, 0.44f}}},
    {{0, 1}, {1, 1}, {"border_inner_top_left", {0.32f, 0.44f}}},
    {{1, 0}, {1, 1}, {"border_inner_bottom_right", {0.44f, 0.29f}}},
    {{1, 0}, {1, -1}, {"border_inner_top_right", {0.44f, -0.32f}}},
    {{0, -1}, {-1, -1}, {"border_inner_bottom_right", {-0.32f, -0.47f}}},
    {{0, -1}, {1, -1}, {"border_inner_bottom_left", {0.32f, -0.47f}}},
    {{-1, 0}, {-1, 1}, {"border_inner_bottom_left", {-0.44f, 0.29f}}},
    {{-1, 0}, {-1, -1}, {"border_inner_top_left", {-0.44f, -0.32f}}},
};

constexpr Corner edges[] = {
    {{-1, 0}, {}, {"border_left", {-0.42f, 0}}},
    {{1, 0}, {}, {"border_right", {0.42f, 0}}},
    {{0, 1}, {}, {"border_top", {0, 0.49f}}},
    {{0, -1}, {}, {"border_bottom", {0, -0.49f}}},
};

} // namespace

std::vector<BorderPiece> GetBorder(const std::function<bool(CellPos)>& hasCell, CellPos cell) {
    const auto has = [&](CellPos way) { return hasCell(cell + way); };
    std::vector<BorderPiece> pieces;
    for (const Corner& corner : outerCorners)
        if (!has(corner.diagonal) && !has({corner.diagonal.mX, 0}) && !has({0, corner.diagonal.mY}))
            pieces.push_back(corner.piece);
    for (const Corner& corner : innerCorners)
        if (!has(corner.side) && has(corner.diagonal)) pieces.push_back(corner.piece);

    for (const Corner& edge : edges) {
        if (has(edge.side)) continue;
        // Where no corner ends an edge, it reaches into the next cell.
        const CellPos along{edge.side.mY != 0, edge.side.mX != 0}, back{-along.mX, -along.mY};
        const bool goesOn = has(along) && !has(along + edge.side), comesFrom = has(back) && !has(back + edge.side);
        BorderPiece& piece = pieces.emplace_back(edge.piece);
        const Vec2 way{float(along.mX), float(along.mY)};
        if (goesOn || comesFrom) piece.scale += way * 0.8f;
        if (goesOn != comesFrom) piece.position += way * (goesOn ? 0.2f : -0.2f);
    }
    return pieces;
}
