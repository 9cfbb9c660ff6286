// What every kind of piece begins with.
#include "game/board/records/ItemKinds.h"

#include "engine/base/Random.h"

#include <gtest/gtest.h>

TEST(ItemKinds, TheNumbersOfLevelFilesStay) {
    EXPECT_EQ(int(EItemType::cube), 10);
    EXPECT_EQ(int(EItemType::penguin), 34);
    EXPECT_EQ(int(EItemType::mouse), 61);
    EXPECT_EQ(int(EItemType::small_panda_2022_5_17), 84);
    EXPECT_EQ(int(EItemType::key), 93);
    EXPECT_EQ(int(TeleportId::out_15), 30);
}

TEST(ItemKinds, NamesLeadBackToTheirKinds) {
    for (int kind = 0; kind < int(EItemType::autoMax); ++kind) {
        const bool isOldName = EItemType(kind) == EItemType::smallChicken; // older levels mean the cake box by it
        EXPECT_EQ(ParseItemType(GetName(EItemType(kind))), isOldName ? EItemType::cakeBox : EItemType(kind));
    }
    EXPECT_EQ(ParseItemType("Cube"), EItemType::autoMax);
    EXPECT_EQ(ParseColorType("purple"), EColorType::purple);
    EXPECT_EQ(ParseRocketType("randomDir"), ERocketType::horizontal);
}

TEST(ItemKinds, PiecesBeginWithTheTraitsOfTheirKind) {
    const ItemData cube = CreateDefaultItem(EItemType::cube);
    EXPECT_TRUE(cube.mCanFall && cube.mCanBeDisplaced && cube.mCanBeInfected && cube.mIsHitTarget);
    EXPECT_FALSE(cube.mHitBySideBlast);
    EXPECT_EQ(cube.mScoreValue, 10);

    const ItemData rocket = CreateDefaultItem(EItemType::big_rocket);
    EXPECT_FALSE(rocket.mCanFall || rocket.mIsHitTarget || rocket.mHitBySideBlast);

    const ItemData device = CreateDefaultItem(EItemType::nuclear_device);
    EXPECT_EQ(device.mSize, 3);
    EXPECT_EQ(device.mColorSlots.size(), 8u);
    EXPECT_EQ(device.FindColorSlot(EColorType::red), 2);
    EXPECT_FALSE(device.mDestroyViewOnRemove);
}

TEST(ItemKinds, OnlySlotsWithAColorAreDrawn) {
    Random random(1);
    ItemData device;
    device.mColorSlots = {EColorType::none, EColorType::autoMax};
    EXPECT_EQ(device.GetRandomColorSlot(random), -1);
    device.mColorSlots.push_back(EColorType::red);
    for (int i = 0; i < 10; ++i) EXPECT_EQ(device.GetRandomColorSlot(random), 2);
}
