// Shows the gift bundle that is offered when this appears: its name, its contents and its price.
#pragma once

#include "game/shop/window/ShopElement.h"

class GiftBundle : public Component {
    PART(ShopElement, mPack);
    PART(Label, mGiftName);

    void OnShown() override;
};
