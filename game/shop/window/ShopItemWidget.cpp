#include "game/shop/window/ShopItemWidget.h"

#include "game/app/player/PlayerDataManager.h"
#include "game/app/store/Commodities.h"
#include "game/app/texts/LanguageManager.h"
#include "game/shop/packs/CommodityPacks.h"
#include "game/shop/videos/VideoCounter.h"

COMPONENT(ShopItemWidget);

static constexpr int bundleCount = 6;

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

// What the player has already isn't sold to him.
bool ShopItemWidget::IsOffered(int commodity) const {
    const PlayerDataManager& players = PlayerDataManager::GetInstance();
    switch (commodity) {
        case Commodities::Bundles: return !players.GetPlayerData().HasBuyFirstPackInShop; // it is sold once
        case Commodities::CoinPacks:
        case Commodities::CoinPacks + 1: return !mIsInLobby;
        case Commodities::RemoveAds: return !players.GetPlayerData().RemoveAds;
        case Commodities::LifePack: return !players.HasLivesForEver();
        default: return true;
    }
}

void ShopItemWidget::Refresh() {
    const PlayerDataManager& players = PlayerDataManager::GetInstance();
    for (std::size_t i = 0; i < mElementList.size() && i < std::size(CommodityPacks::Shop); ++i) {
        const CommodityPack& pack = CommodityPacks::Shop[i];
        mElementList[i]->SetPack(pack);
        mElementList[i]->GetObject().SetActive(IsOffered(pack.CommodityId));
    }
    for (int i = 0; i < bundleCount; ++i)
        mElementList[std::size_t(i)]->GetObject().SetIndex(players.IsNonPayingUser() ? i : bundleCount - 1 - i);
    const bool hasAdverts = IsOffered(Commodities::RemoveAds);
    mSmallOffers->SetActive(hasAdverts || IsOffered(Commodities::LifePack));
    mTextRemoveAdsText->Show(hasAdverts ? "{RemoveAdsTextDesc}" : "{EnjoyYourGame}");
    mTextRemoveAdsText->GetObject().SetActive(!mIsInLobby); // which says it above the list
    ShowPromise(mIsInLobby && players.IsNonPayingUser() && hasAdverts);
}

// The list makes room for the promise, and takes that back once somebody has paid.
void ShopItemWidget::ShowPromise(bool isShown) {
    mPromise->SetActive(isShown);
    mScrollRect->GetObject().SetEdges({{0, 0}, {0, isShown ? -126.f : 0}});
}
