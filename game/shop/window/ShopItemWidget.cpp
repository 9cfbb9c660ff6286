// What is shown, and in which order.
#include "game/shop/window/ShopItemWidget.h"

#include "game/app/player/PlayerDataManager.h"
#include "game/app/texts/LanguageManager.h"
#include "game/shop/packs/CommodityPacks.h"
#include "game/shop/videos/VideoCounter.h"

COMPONENT(ShopItemWidget);

static constexpr int bundleCount = 6;
static constexpr std::size_t noAdverts = 12, twoHours = 13; // of unlimited lives

void ShopItemWidget::OnCreated() {
    LanguageManager::GetInstance().onLanguageChanged.Add({this, &ShopItemWidget::Refresh});
    PlayerDataManager::GetInstance().onBought.Add({this, &ShopItemWidget::Refresh});
}

void ShopItemWidget::OnShown() {
    if (mIsInLobby) {
        mScrollRect->GetContent()->SetAnchoredPosition({});
        GetShopVideos().ResetDailyCount();
    }
    Refresh();
}

void ShopItemWidget::Refresh() {
    const PlayerDataManager& players = PlayerDataManager::GetInstance();
    const PlayerData& player = players.GetPlayerData();
    for (std::size_t i = 0; i < mElementList.size() && i < std::size(CommodityPacks::Shop); ++i)
        mElementList[i]->SetPack(CommodityPacks::Shop[i]);
    for (int i = 0; i < bundleCount; ++i)
        mElementList[std::size_t(i)]->GetObject().SetIndex(players.IsNonPayingUser() ? i : bundleCount - 1 - i);
    mElementList[0]->GetObject().SetActive(!player.HasBuyFirstPackInShop); // it is sold once
    for (const std::size_t smallPile : {6, 7}) mElementList[smallPile]->GetObject().SetActive(!mIsInLobby);
    mElementList[noAdverts]->GetObject().SetActive(!player.RemoveAds); // nobody pays for what he has
    mElementList[twoHours]->GetObject().SetActive(!players.HasLivesForEver());
    mSmallOffers->SetActive(!player.RemoveAds || !players.HasLivesForEver());
    mTextRemoveAdsText->Show(player.RemoveAds ? "{EnjoyYourGame}" : "{RemoveAdsTextDesc}");
    mTextRemoveAdsText->GetObject().SetActive(!mIsInLobby); // which says it above the list
    ShowPromise(mIsInLobby && players.IsNonPayingUser() && !player.RemoveAds);
}

// The list makes room for it, and takes that back once somebody has paid.
void ShopItemWidget::ShowPromise(bool isShown) {
    mPromise->SetActive(isShown);
    mScrollRect->GetObject().SetEdges({{0, 0}, {0, isShown ? -126.f : 0}});
}
