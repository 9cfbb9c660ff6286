// Rows, columns and grids put their children where one expects them.
#include "engine/layout/Column.h"
#include "engine/layout/GridLayout.h"
#include "engine/layout/Row.h"
#include "engine/scene/World.h"

#include <gtest/gtest.h>

namespace {
struct LayoutTest : testing::Test {
    World world;
    Object& parent = world.GetRoot().AddChild("parent");

    LayoutTest() {
        parent.SetSize({400, 300});
        for (const Vec2 size : {Vec2{100, 40}, Vec2{60, 80}, Vec2{80, 40}}) parent.AddChild("child").SetSize(size);
    }
    std::vector<Vec2> GetPlaces() const {
        std::vector<Vec2> places;
        for (const auto& child : parent.GetChildren()) places.push_back(child->position);
        return places;
    }
};
using Places = std::vector<Vec2>;
} // namespace

TEST_F(LayoutTest, RowStandsInTheMiddleAndClosesGaps) {
    parent.Add<Row>().spacing = {10, 0};
    world.Tick();
    EXPECT_EQ(GetPlaces(), (Places{{-80, 0}, {10, 0}, {90, 0}}));
    parent.GetChildren()[1]->SetActive(false);
    world.Tick();
    EXPECT_EQ(parent.GetChildren()[0]->position, Vec2(-45, 0));
    EXPECT_EQ(parent.GetChildren()[2]->position, Vec2(55, 0));

    parent.GetChildren()[0]->position = {7, 7}; // a jump isn't disturbed
    world.Tick();
    EXPECT_EQ(parent.GetChildren()[0]->position, Vec2(7, 7));
}

TEST_F(LayoutTest, ColumnGrowsWithItsChildren) {
    parent.pivot = {0.5f, 1};
    Column& column = parent.Add<Column>();
    column.padding = {{5, 20}, {5, 10}};
    column.fits = true;
    world.Tick();
    EXPECT_EQ(parent.GetSize(), Vec2(400, 190));
    EXPECT_EQ(GetPlaces(), (Places{{0, -30}, {0, -90}, {0, -150}}));
}

TEST_F(LayoutTest, GridFillsRowByRow) {
    parent.Add<GridLayout>().columns = 2;
    world.Tick();
    EXPECT_EQ(GetPlaces(), (Places{{-50, 40}, {50, 40}, {-50, -40}}));
}
