#include "game/shop/window/ShopElement.h"

#include "game/app/loading/LevelManager.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/widgets/PointerListener.h"
#include "game/platform/GameInterfaceManager.h"
#include "game/shop/packs/CommodityManager.h"

#include <fmt/format.h>

COMPONENT(ShopElement);

static constexpr int firstVideo = 100; // from this number on the price is a video

static void Buy(const CommodityPack& pack, const std::string& levelTag) {
    GameInterfaceManager& platform = GameInterfaceManager::GetInstance();
    const bool isInLevel = LevelManager::GetToScene() == SceneType::level_GamePlay;
    if (pack.CommodityId < firstVideo) return platform.BuyCommodity(pack.CommodityId, isInLevel ? levelTag : "");
    NativeBridge::SetAdjustEvent("shop_video_clicked");
    platform.PlayVideo(VideoRewardKind::freeCoin_ShopUI, "");
}

void ShopElement::OnCreated() {
    OnClick(mButtonBuy, {this, [this] {
                             if (mPack) Buy(*mPack, mLevelTag);
                         }});
}

static const char* GetPile(int coins) {
    static constexpr std::pair<int, const char*> piles[] = {
        {400, "coins_1"}, {900, "coins_2"}, {1800, "coins_3"}, {3900, "coins_4"}, {7000, "coins_5"}};
    for (const auto& [limit, picture] : piles)
        if (coins < limit) return picture;
    return "coins_6";
}

static std::string GetLifeCount(const CommodityPack& pack) {
    if (pack.GivesLivesForEver()) return "~";
    const float hours = pack.InfiniteLifeHours;
    return hours < 24 ? fmt::format("×{:g}h", hours) : fmt::format("×{:g}d", hours / 24);
}

void ShopElement::SetPack(const CommodityPack& pack) {
    mPack = &pack;
    mTextPrice->text = CommodityManager::GetInstance().GetPriceText(pack.CommodityId);
    if (mCoins) mCoins->picture = GetPile(pack.Coins);
    if (mTextGold) mTextGold->text = std::to_string(pack.Coins);
    if (mTextLiveTime) mTextLiveTime->text = PackGoods::GetLifeText(pack);
    if (mText_Live) mText_Live->text = GetLifeCount(pack);
    if (mLife) mLife->SetActive(pack.InfiniteLifeHours > 0);
    if (mBest) mBest->SetActive(pack.IsBest);
    if (mHot) mHot->SetActive(pack.IsHot);
    if (mFree) mFree->SetActive(pack.IsFree);
    if (mGoods) mGoods->Show(pack);
}
