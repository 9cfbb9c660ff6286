#include "game/shop/offers/GiftBundle.h"

#include "game/app/native/NativeBridge.h"
#include "game/shop/offers/GiftPackage.h"

#include <fmt/format.h>

COMPONENT(GiftBundle);

static constexpr const char* names[] = {"{Beginner'sBundle}", "{MegaBundle}",  "{LuxuryBundle}",
                                        "{SuperBundle}",      "{GiantBundle}", "{Champion'sBundle}"};

void GiftBundle::OnShown() {
    const GiftPackage& offer = GiftPackage::GetInstance();
    const CommodityPack* const pack = offer.GetCurrentGift();
    mPack->GetObject().SetActive(pack);
    if (!pack) return;
    NativeBridge::SetAdjustEvent(fmt::format("gift_bundle_{}_shown", offer.GetCurrentIndex() + 1));
    mGiftName->Show(names[offer.GetCurrentIndex()]);
    mPack->SetPack(*pack);
}
