#include "game/shop/window/RemoveAdsWidget.h"

#include "engine/scene/Tween.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/store/Commodities.h"
#include "game/app/windows/Dialog.h"
#include "game/shop/packs/CommodityPacks.h"

COMPONENT(RemoveAdsWidget);

static constexpr int lastLevelWithout = 20;

static bool AreAdsRemoved() { return PlayerDataManager::GetInstance().GetPlayerData().RemoveAds; }

bool RemoveAdsWidget::IsOffered() { return !AreAdsRemoved() && GetReachedLevel() > lastLevelWithout; }

void RemoveAdsWidget::OnShown() {
    mPack->SetPack(*CommodityPacks::Find(CommodityPacks::Shop, Commodities::RemoveAds));
    SlideIn();
    HideWhenRemoved();
}

// The bar goes together with the panel above it.
void RemoveAdsWidget::OnUpdate() {
    const Dialog* const window = GetObject().GetAbove<Dialog>();
    if (window && window->IsClosing()) mBottom->SetActive(false);
}

Routine RemoveAdsWidget::SlideIn() {
    co_await Seconds(0.5f);
    if (!IsOffered()) co_return;
    mBottom->SetActive(true);
    mBottom->Renew(); // a finger may still be after the map's buttons
    mBG->position.y = -200;
    MoveYTo(mBG, 0, 0.2f, Ease::OutSine);
}

Routine RemoveAdsWidget::HideWhenRemoved() {
    while (!AreAdsRemoved()) co_await Seconds(1);
    mBottom->SetActive(false);
}
