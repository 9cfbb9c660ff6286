// One pack at a fraction of its full price: a small one for who has never paid, a large one for others.
#include "game/app/CommodityPack.h"
#include "game/app/Dialog.h"
#include "game/app/Named.h"
#include "game/app/PanelHelper.h"
#include "game/app/PlayerDataManager.h"
#include "game/app/PointerListener.h"
#include "game/app/ShowRewards.h"
#include "game/app/native/NativeBridge.h"
#include "game/platform/GameInterfaceManager.h"
#include "game/shop/packs/PackGoods.h"

#include <fmt/format.h>

namespace {

struct Offer {
    int commodity;
    const char *fullPrice, *milestone;
};
constexpr Offer small{19, "$19.99", "hallow_pack_shown_free"}, large{20, "$49.99", "hallow_pack_shown_paying"};

class HallowPackWindow : public Dialog {
public:
    // The window makes room, and whoever waits for it goes on after the reward.
    void ShowPurchasedItems(const std::vector<RewardItem>& goods) {
        GetObject().SetActive(false);
        ShowRewards(goods, std::exchange(mOnClosed, {}));
    }

private:
    PART(Object, mPackFor_Free_User);
    PART(Object, mPackFor_Cash_User);
    PART(Object, mOffer);
    PART(Object, mNothing); // in its place while there is none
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
        mPack = Ask<const CommodityPack*>("HalloweenPackManager.GetPackById", offer.commodity);
        mPackFor_Free_User->SetActive(isSmall);
        mPackFor_Cash_User->SetActive(!isSmall);
        mTextPrice_Original->text = offer.fullPrice;
        NativeBridge::SetAdjustEvent(offer.milestone);
        mOffer->SetActive(mPack);
        mNothing->SetActive(!mPack);
        if (!mPack) return;
        mGoods->Show(*mPack);
        mTextGold->text = std::to_string(mPack->Coins);
        mTextPrice_Now->text = fmt::format("${:g}", mPack->Price);
    }

    const CommodityPack* mPack = nullptr;
};

COMPONENT(HallowPackWindow);

const Entry bought("HallowPackWindow.ShowPurchasedItems", [](const std::vector<RewardItem>& goods) {
    const bool isShown = PanelHelper::IsShown("HallowPackWindow");
    if (isShown)
        PanelHelper::GetInstance()->GetWindow("HallowPackWindow")->Get<HallowPackWindow>()->ShowPurchasedItems(goods);
    return isShown;
});

} // namespace
