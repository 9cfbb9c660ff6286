// Offers a pack in a moment of need: RelivePackWindow when the moves have run out, HardPackWindow before a hard level.
#pragma once

#include "game/app/windows/Dialog.h"
#include "game/shop/offers/PackOffer.h"
#include "game/shop/window/ShopElement.h"

class PackWindow : public Dialog {
public:
    void SetCallbacks(Callback<> closed, Callback<> bought);

    void OnPurchased(); // the player goes on

private:
    PART(ShopElement, mPack);
    VALUE(bool, mRevives, false);

    void OnShown() override;
    PackOffer& GetOffer() const { return mRevives ? PackOffer::Relive() : PackOffer::Hard(); }

    Callback<> mBought;
};
