// Lists what the shop sells, in its window and on the lobby's page. Players who have never paid see the smallest bundle
// first, others the largest.
#pragma once

#include "engine/layout/ScrollView.h"
#include "engine/scene/Part.h"
#include "game/app/widgets/Label.h"
#include "game/shop/window/ShopElement.h"

class ShopItemWidget : public Component {
    PART(ScrollView, mScrollRect);
    PARTS(ShopElement, mElementList); // in the order of the shop's packs
    PART(Object, mSmallOffers);       // the last two
    PART(Label, mTextRemoveAdsText);
    PART(Object, mPromise); // above the list: coins end the adverts

    VALUE(bool, mIsInLobby, false); // it leaves out the two smallest piles of coins

    void OnCreated() override;
    void OnShown() override;
    bool IsOffered(int commodity) const;
    void Refresh();
    void ShowPromise(bool isShown);
};
