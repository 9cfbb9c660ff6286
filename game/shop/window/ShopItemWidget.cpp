// What is shown, and in which order.
#include "game/shop/window/ShopItemWidget.h"

#include "game/app/player/PlayerDataManager.h"
#include "game/shop/packs/CommodityPacks.h"
#include "game/shop/videos/VideoCounter.h"

COMPONENT(ShopItemWidget);

static constexpr int bundleCount = 6;
static constexpr std::size_t noAdverts = 12;

void ShopItemWidget::OnCreated() {
    if (!mIsInLobby) return;
    sInLobby = this;
    PlayerDataManager::GetInstance().onBought.Add({this, &ShopItemWidget::Refresh});
}

void ShopItemWidget::OnShown() {
    mScrollRect->GetContent()->SetAnchoredPosition({});
    if (mIsInLobby) GetShopVideos().ResetDailyCount();
    Refresh();
}

void ShopItemWidget::Refresh() {
    const PlayerData& player = PlayerDataManager::GetInstance().GetPlayerData();
    const bool isPaying = !PlayerDataManager::GetInstance().IsNonPayingUser();
    for (std::size_t i = 0; i < mElementList.size() && i < std::size(CommodityPacks::Shop); ++i)
        mElementList[i]->SetPack(CommodityPacks::Shop[i]);
    for (int i = 0; i < bundleCount; ++i)
        mElementList[std::size_t(i)]->GetObject().SetIndex(isPaying ? bundleCount - 1 - i : i);
    mElementList[0]->GetObject().SetActive(!player.HasBuyFirstPackInShop); // it is sold once
    for (const std::size_t smallPile : {6, 7}) mElementList[smallPile]->GetObject().SetActive(!mIsInLobby);
    mElementList[noAdverts]->GetObject().SetActive(!player.RemoveAds); // nobody pays for what he has
    if (mTextRemoveAdsText) mTextRemoveAdsText->Show(player.RemoveAds ? "{EnjoyYourGame}" : "{RemoveAdsTextDesc}");
}
