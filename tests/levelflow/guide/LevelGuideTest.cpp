// The first levels hold what their tutorials point at.
#include "game/levelflow/guide/LevelGuide.h"

#include "engine/base/Assets.h"
#include "engine/picture/Sprite.h"
#include "engine/scene/Template.h"
#include "game/app/levels/ProgressManager.h"
#include "game/board/GamePlay.h"
#include "game/board/level/LevelText.h"
#include "game/levelflow/guide/GuideStage.h"
#include "tests/board/BoardScene.h"

#include <gtest/gtest.h>

#include <algorithm>

namespace {

LevelFile ReadLevel(int number) {
    return DrawLevel(Assets::Read(fmt::format("levels/{:04}.txt", number)).value_or(""));
}

const LevelFileCell* Find(const LevelFile& level, CellPos place) {
    const auto found = std::ranges::find_if(
        level.mCells, [&](const LevelFileCell& cell) { return cell.mX == place.mX && cell.mY == place.mY; });
    return found == level.mCells.end() ? nullptr : &*found;
}

bool IsFreeCube(const LevelFileCell* cell) {
    return cell && cell->GetItemType() == EItemType::cube && !cell->mCage && !cell->mChains && !cell->mGrass;
}

std::vector<CellPos> GetGuideCells(int number, const LevelFile& level) {
    LevelInfo info;
    info.mIndex = number - 1;
    GamePlay::mLevelInfo = &info;
    LevelGuide::SetGuideCells(level.mCells);
    GamePlay::mLevelInfo = nullptr;
    return GamePlay::mGameStatus.mGuideCells;
}

// A guided group that was larger than it looks would make another booster than the one that is taught.
void ExpectGroup(const LevelFile& level, const std::vector<CellPos>& cells) {
    ASSERT_FALSE(cells.empty());
    const LevelFileCell* const first = Find(level, cells.front());
    ASSERT_TRUE(IsFreeCube(first));
    for (const CellPos cell : cells) {
        ASSERT_TRUE(IsFreeCube(Find(level, cell))) << cell.mX << ' ' << cell.mY;
        EXPECT_EQ(Find(level, cell)->mColor, first->mColor);
        for (const CellPos step : {CellPos{1, 0}, CellPos{-1, 0}, CellPos{0, 1}, CellPos{0, -1}}) {
            const LevelFileCell* const beside = Find(level, cell + step);
            if (!beside || std::ranges::find(cells, cell + step) != cells.end()) continue;
            EXPECT_NE(beside->mColor, first->mColor) << cell.mX << ' ' << cell.mY;
            EXPECT_NE(beside->mColor, int(EColorType::autoMax));
        }
    }
}

} // namespace

TEST(LevelGuide, TheFirstLevelsHoldWhatTheyTeach) {
    for (const int number : {1, 2, 3, 4}) {
        SCOPED_TRACE(number);
        const LevelFile level = ReadLevel(number);
        ExpectGroup(level, GetGuideCells(number, level));
    }
    EXPECT_GE(GetGuideCells(5, ReadLevel(5)).size(), 2u);
    const LevelFile balloons = ReadLevel(6);
    EXPECT_GE(GetGuideCells(6, balloons).size(), 4u);
    ExpectGroup(balloons, {{49, 85}, {50, 85}, {51, 85}});
    EXPECT_FALSE(GetGuideCells(9, ReadLevel(9)).empty());
    EXPECT_TRUE(Find(ReadLevel(10), {49, 81})->mItemType);
    EXPECT_TRUE(Find(ReadLevel(13), {50, 48})->mItemType);
    const LevelFile bubbles = ReadLevel(15);
    const LevelFileCell &tapped = *Find(bubbles, {50, 85}), &beside = *Find(bubbles, {51, 85});
    EXPECT_TRUE(tapped.mBubble && beside.mBubble);
    EXPECT_NE(tapped.mColor, int(EColorType::autoMax)) << "the hand may point at a cube that stands alone";
    EXPECT_EQ(tapped.mColor, beside.mColor);
    EXPECT_TRUE(IsFreeCube(Find(ReadLevel(17), {50, 85})));
}

TEST(LevelGuide, LightsPiecesWithTheirBubblesAndCagesAlone) {
    Template::LoadAll("game");
    BoardScene scene("goal bear 1\nB = bear size 2\no = cube red bubble 1\nc = cube red cage 1\nh = cube red chains 1\n"
                     "w = cube red grass 1\nboard\no c . .\nh w B .\n",
                     1, true);
    GuideStage::Dim();
    std::string lit;
    for (const CellPos place : {CellPos{0, 1}, {1, 1}, {0, 0}, {1, 0}, {3, 1}}) { // any cell of a large piece will do
        GuideStage::Light(place);
        const CellData& cell = *scene.game.GetCell(place);
        EXPECT_EQ(scene.game.GetItemView(cell.mItemIndex)->GetObject().GetAll<Sprite>().front()->color.r, 1);
        for (const Sprite* const part : scene.game.GetCellView(cell)->GetObject().GetAll<Sprite>())
            if (part->color.r == 1) lit += part->picture + " ";
    }
    EXPECT_EQ(lit, "bubble cage_1 ");
}

TEST(LevelGuide, TheBoardTakesTapsFromTheFirstMomentOfALessonAndOfItsEnd) {
    Template::LoadAll("game");
    BoardScene scene("goal cube red 9\nboard\nr r r r\nb b g g\n", 1, true);
    const auto tap = [&](CellPos cell) {
        const CellElement* const view = scene.game.GetCellView(*scene.game.GetCell(cell.mX, cell.mY));
        scene.world.Tap(view->GetObject().Find("collider")->ToCanvas());
        scene.Tick();
        return scene.status.mMovesUsed;
    };
    scene.Tick(60);
    GuideStage::Dim();
    GuideStage::Light({0, 0});
    EXPECT_EQ(tap({0, 0}), 1);
    scene.Settle();
    GuideStage::Restore(true);
    EXPECT_EQ(tap({2, 0}), 2);
}

TEST(LevelGuide, WhatFliesOffTheBoardBrightensWithIt) {
    Template::LoadAll("game");
    BoardScene scene("goal cube red 9\ndrop cube blue 1\nboard\nr r r r r\nb g b g b\n", 1, true);
    GuideStage::Dim();
    scene.Tap(0, 1);
    GuideStage::Restore(false);
    for (const Sprite* const picture : scene.game.mContent->GetAll<Sprite>())
        EXPECT_EQ(picture->color.r, 1) << picture->picture;
}
