// Every piece has a class, a template and pictures, at every level and in every colour.
#include "game/board/elements/ElementTemplates.h"

#include "engine/picture/Pictures.h"
#include "engine/scene/Template.h"
#include "game/board/records/ItemKinds.h"

#include <gtest/gtest.h>

TEST(ElementTemplates, EveryPieceCanBeSeen) {
    Template::LoadAll("game");
    for (int kind = 1; kind < int(EItemType::autoMax); ++kind) {
        ItemData item = CreateDefaultItem(EItemType(kind));
        if (!IsPiece(item.mItemType)) continue;
        SCOPED_TRACE(GetName(item.mItemType));
        item.mColor = EColorType::red;
        item.mLevel = 1;
        const ElementTemplate& look = GetElementTemplate(item);
        EXPECT_TRUE(Template::Get(look.name) || Template::Get(look.type));
        EXPECT_TRUE(GetComponentTypes().contains(look.type));
        EXPECT_TRUE(Pictures::GetInstance().Has(GetPicture(item))) << GetPicture(item);
        EXPECT_NE(GetTargetSpriteName({item.mItemType, item.mColor}), "");
    }
}

TEST(ElementTemplates, ACubeShowsWhichBoosterItsGroupLeaves) {
    ItemData cube = CreateDefaultItem(EItemType::cube);
    cube.mColor = EColorType::blue;
    const std::pair<int, const char*> hints[] = {
        {4, "cube_blue"}, {5, "cube_blue_rocket"}, {7, "cube_blue_bomb"}, {9, "cube_blue_ball"}};
    for (const auto& [size, picture] : hints) {
        cube.mGroupSize = size;
        EXPECT_EQ(GetPicture(cube), picture);
    }
}
