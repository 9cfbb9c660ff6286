// The frame closes around boards of any shape.
#include "game/board/elements/CellBorder.h"

#include <gtest/gtest.h>

#include <algorithm>

static auto MakeGround(std::vector<CellPos> cells) {
    return [cells](CellPos cell) { return std::ranges::count(cells, cell) > 0; };
}

static const BorderPiece* Find(const std::vector<BorderPiece>& pieces, std::string_view picture) {
    const auto found = std::ranges::find(pieces, picture, &BorderPiece::picture);
    return found == pieces.end() ? nullptr : &*found;
}

TEST(CellBorder, ASingleCellHasFourEdgesAndCorners) {
    const auto border = GetBorder(MakeGround({{5, 5}}), {5, 5});
    EXPECT_EQ(border.size(), 8u);
    for (const BorderPiece& piece : border) EXPECT_EQ(piece.scale, Vec2(1, 1)) << piece.picture;
}

TEST(CellBorder, EdgesGoOnToTheNextCell) {
    const auto border = GetBorder(MakeGround({{5, 5}, {6, 5}, {7, 5}}), {5, 5});
    EXPECT_FALSE(Find(border, "border_right"));
    ASSERT_TRUE(Find(border, "border_top"));
    EXPECT_EQ(Find(border, "border_top")->scale, Vec2(1.8f, 1));
    EXPECT_EQ(Find(border, "border_top")->position, Vec2(0.2f, 0.49f));
    EXPECT_EQ(Find(border, "border_left")->scale, Vec2(1, 1));
}

TEST(CellBorder, TurnsInwardsWhereACellLiesAcross) {
    const auto border = GetBorder(MakeGround({{5, 5}, {4, 5}, {4, 6}}), {5, 5});
    EXPECT_TRUE(Find(border, "border_inner_top_right"));
    EXPECT_EQ(Find(border, "border_top")->scale, Vec2(1, 1)); // the corner ends it
}
