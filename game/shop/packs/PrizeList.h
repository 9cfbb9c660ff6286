// Shows what a prize holds, each thing with its number, "×3": up to as many as the template has places.
//
//     <PrizeList as="mPrizes"/>            mPrizes->Show(ListPrize(*manager.GetPrize(2)));
#pragma once

#include "engine/scene/Part.h"
#include "game/app/player/Prize.h"
#include "game/shop/packs/ShopItemElement.h"

class PrizeList : public Component {
public:
    int Show(const std::vector<RewardItem>& lines); // gives the number of things

    static int GetColumns(int count) { return count > 4 ? (count + 1) / 2 : count; } // in a grid

private:
    PARTS(ShopItemElement, mItemList);
};
