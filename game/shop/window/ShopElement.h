// A pack on offer, in the shop or in a window of its own: what it holds, what it costs, and the button that buys it. A
// template may leave out what it has no room for.
#pragma once

#include "engine/picture/Image.h"
#include "engine/scene/Part.h"
#include "game/app/store/CommodityPack.h"
#include "game/app/widgets/Label.h"
#include "game/shop/packs/PackGoods.h"

class ShopElement : public Component {
public:
    void SetPack(const CommodityPack& pack);

private:
    PART(Object, mButtonBuy);
    PART(Text, mTextPrice);
    OPTIONAL_PART(Image, mCoins); // a pile as large as its coins are many
    OPTIONAL_PART(Text, mTextGold);
    OPTIONAL_PART(Text, mTextLiveTime);
    OPTIONAL_PART(Text, mText_Live); // the same in a window of its own: "×2d"
    OPTIONAL_PART(Object, mBest);
    OPTIONAL_PART(Object, mHot);
    OPTIONAL_PART(Object, mFree);
    OPTIONAL_PART(Object, mLife); // unlimited lives, hidden when the pack has none
    OPTIONAL_PART(PackGoods, mGoods);
    VALUE(std::string, mLevelTag, ""); // tells the store in which offer of a level it was bought

    void OnCreated() override;

    const CommodityPack* mPack = nullptr;
};
