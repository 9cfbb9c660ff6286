// The list of what the shop sells. Who has never paid sees the smallest bundle first, others the largest.
#pragma once

#include "engine/Part.h"
#include "engine/ScrollView.h"
#include "game/app/Label.h"
#include "game/shop/window/ShopElement.h"

class ShopItemWidget : public Component {
public:
    void Refresh();

private:
    PART(ScrollView, mScrollRect);
    PART(Object, mBundles);           // holds the first six
    PARTS(ShopElement, mElementList); // in the order of the shop's packs
    OPTIONAL_PART(Label, mTextRemoveAdsText);

    void OnShown() override;
};
