// Offers one pack at a fraction of its full price: a small one to players who have never paid, a large one to others.
#include "game/app/DatedEvent.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/store/Commodities.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/Dialog.h"
#include "game/platform/GameInterfaceManager.h"
#include "game/shop/packs/CommodityManager.h"
#include "game/shop/packs/PackGoods.h"

namespace {

struct Offer {
    int commodity;
    const char* fullPrice; // no store knows it
    const char* milestone;
};
constexpr Offer small{Commodities::HalloweenPacks, "$19.99", "hallow_pack_shown_free"},
    large{Commodities::HalloweenPacks + 1, "$49.99", "hallow_pack_shown_paying"};

class HallowPackWindow : public Dialog {
    PART(Object, mPackFor_Free_User);
    PART(Object, mPackFor_Cash_User);
    PART(PackGoods, mGoods);
    PART(Text, mTextGold);
    PART(Text, mTextPrice_Now);
    PART(Text, mTextPrice_Original);
    PART(Object, mButtonBuy);

    void OnCreated() override {
        Dialog::OnCreated();
        OnClick(mButtonBuy, {this, [this] {
                                 if (mPack) GameInterfaceManager::GetInstance().BuyCommodity(mPack->CommodityId);
                             }});
    }

    void OnShown() override {
        Dialog::OnShown();
        ShowPack();
    }

    void ShowPack() {
        const bool isSmall = PlayerDataManager::GetInstance().IsNonPayingUser();
        const Offer& offer = isSmall ? small : large;
        mPack = DatedEvent::Find("HalloweenPackManager")->GetPackById(offer.commodity);
        mPackFor_Free_User->SetActive(isSmall);
        mPackFor_Cash_User->SetActive(!isSmall);
        mTextPrice_Original->text = offer.fullPrice;
        NativeBridge::SetAdjustEvent(offer.milestone);
        if (!mPack) return;
        mGoods->Show(*mPack);
        mTextGold->text = std::to_string(mPack->Coins);
        // "USD 4.99" reads "$4.99"; prices in other money stay as the store writes them.
        mTextPrice_Now->text = Replace(CommodityManager::GetInstance().GetPriceText(mPack->CommodityId), "USD ", "$");
    }

    const CommodityPack* mPack = nullptr;
};

COMPONENT(HallowPackWindow);

} // namespace
