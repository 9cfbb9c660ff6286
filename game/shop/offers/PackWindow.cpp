#include "game/shop/offers/PackWindow.h"

COMPONENT(PackWindow);

void PackWindow::SetCallbacks(Callback<> closed, Callback<> bought) {
    SetOnClosed(std::move(closed));
    mBought = std::move(bought);
}

void PackWindow::OnShown() {
    Dialog::OnShown();
    mPack->SetPack(GetOffer().GetPack());
}

void PackWindow::OnPurchased() {
    GetOffer().Advance();
    GetObject().SetActive(false);
    mOnClosed = {};
    std::exchange(mBought, {})();
}
