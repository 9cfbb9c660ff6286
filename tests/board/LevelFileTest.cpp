// Level files: what is written comes back, and what can't be played is refused.
#include "game/board/level/LevelFile.h"

#include "engine/base/Random.h"
#include "game/board/level/LevelText.h"

#include <gtest/gtest.h>

#include <functional>

namespace {

constexpr const char* drawing = R"(
    moves 25
    scores 100 200 300
    goal cube red 30
    goal bubble
    drop cube yellow 3
    drop cube red 1
    B = box red level 2 cage 1
    G = metalBox gate out_2 net
    above
    p
    board
    r B *
    . G -
    below
    g y
)";

LevelFile ReadDrawing(const std::string& text) {
    std::string fault;
    const auto level = ReadLevelText(text, fault);
    EXPECT_EQ(fault, "");
    return level.value_or(LevelFile());
}

std::string FaultOf(const std::string& bytes) {
    std::string fault;
    return ReadLevelFile(bytes, fault) ? "" : fault;
}

} // namespace

TEST(LevelFile, WhatIsWrittenComesBack) {
    const LevelFile drawn = ReadDrawing(drawing);
    const std::string bytes = WriteLevelFile(drawn);
    std::string fault;
    const auto read = ReadLevelFile(bytes, fault);
    ASSERT_TRUE(read) << fault;
    EXPECT_EQ(WriteLevelFile(*read), bytes);

    ASSERT_EQ(read->mCells.size(), 8u);
    const LevelFileCell& box = read->mCells[1];
    EXPECT_EQ(box.GetItemType(), EItemType::box);
    EXPECT_EQ(std::tuple(box.mX, box.mY, box.mColor, box.mLevel, box.mCage), std::tuple(47, 46, 2, 2, 1));
    const LevelFileCell& metal = read->mCells[4];
    EXPECT_EQ(std::tuple(metal.mTeleportId, metal.mChainNet), std::tuple(4, 1));
    EXPECT_EQ(read->mCells[5].mY, 47); // above the board
    EXPECT_EQ(read->mCells[6].mY, 44); // below it
    EXPECT_EQ(read->mStarScore3, 300);
    EXPECT_EQ(read->mTargets.size(), 2u);
}

TEST(LevelFile, ReadsLinesWithAndWithoutATrailingComma) {
    const LevelFile level = ReadDrawing(drawing);
    std::string bytes = WriteLevelFile(level);
    const std::string with = "cube,red,30,\nbubble,none,0,\n", without = "cube,red,30\nnone,none\n\nbubble,none,0";
    const std::size_t at = bytes.find(with);
    ASSERT_NE(at, bytes.npos);
    bytes.replace(at, with.size(), without);
    bytes[at - 2] = char(without.size());
    std::string fault;
    const auto read = ReadLevelFile(bytes, fault);
    ASSERT_TRUE(read) << fault;
    EXPECT_EQ(read->mTargets.size(), 2u);
}

TEST(LevelFile, RefusesWhatCantBePlayed) {
    const struct {
        const char* fault;
        std::function<void(LevelFile&)> damage;
    } cases[] = {
        {"it has no board", [](LevelFile& level) { level.mCells.clear(); }},
        {"its cell 100, 46 lies outside the grid", [](LevelFile& level) { level.mCells[0].mX = 100; }},
        {"its cell 46, 46 holds something that is no piece",
         [](LevelFile& level) { level.mCells[0].mItemType = int(EItemType::bubble); }},
        {"its cell 46, 46 holds something that is no piece",
         [](LevelFile& level) { level.mCells[0].mItemType = 1000; }},
        {"its cell 47, 46 holds a piece that lies on another one", [](LevelFile& level) { level.mCells[0].mSize = 2; }},
        {"it has no goal, so it would be won at once",
         [](LevelFile& level) { level.mTargets.erase(level.mTargets.begin()); }},
        {"something in its drop table can't fall in",
         [](LevelFile& level) { level.mDrops[0].mItemType = EItemType::snowman; }},
        {"the weights of its drop table are too large", [](LevelFile& level) { level.mDrops[0].mWeight = 0x7fffffff; }},
        {"nothing in its drop table stays on the board",
         [](LevelFile& level) {
             level.mDrops = {{EItemType::bear, EColorType::none, 0, 1}};
         }},
        {"its move limit is below 0", [](LevelFile& level) { level.mMoveLimit = -1; }},
    };
    for (const auto& [fault, damage] : cases) {
        LevelFile level = ReadDrawing(drawing);
        damage(level);
        EXPECT_EQ(FaultOf(WriteLevelFile(level)), fault);
    }
    LevelFile gold = ReadDrawing(drawing); // a gold level counts its bars and needs none
    gold.mTargets = {{EItemType::gold_element, EColorType::none}};
    EXPECT_EQ(FaultOf(WriteLevelFile(gold)), "");
}

// Only the last two numbers may be missing. Whatever the bytes, the answer is a playable level or a fault.
TEST(LevelFile, SurvivesAnyDamage) {
    const std::string good = WriteLevelFile(ReadDrawing(drawing));
    for (std::size_t length = 0; length <= good.size(); ++length)
        EXPECT_EQ(FaultOf(good.substr(0, length)).empty(), length + 8 >= good.size()) << length;

    Random random(7);
    for (int run = 0; run < 20000; ++run) {
        std::string bytes = good;
        for (int hits = random.Range(1, 6); hits > 0; --hits)
            bytes[std::size_t(random.Range(0, int(bytes.size())))] = char(random.Range(0, 256));
        std::string fault;
        const auto level = ReadLevelFile(bytes, fault);
        ASSERT_EQ(level.has_value(), fault.empty());
    }
}
