#include "game/shop/PurchaseGrant.h"

#include "engine/base/Log.h"
#include "engine/device/Store.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/player/AppOpenCountManager.h"
#include "game/app/player/IconNames.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/player/Prize.h"
#include "game/app/store/Commodities.h"
#include "game/app/windows/PanelHelper.h"
#include "game/platform/GameInterfaceManager.h"
#include "game/platform/PurchaseResultWindow.h"
#include "game/platform/counters/Counters.h"
#include "game/shop/offers/PackWindow.h"
#include "game/shop/offers/ReliveGiftPack.h"
#include "game/shop/packs/CommodityManager.h"
#include "game/shop/piggy/PiggyBankManager.h"
#include "game/shop/rewards/ShowRewards.h"

// Prices count in dollars, as the list has them, whatever the store takes where the player lives.
static void CountPrice(int commodity) {
    const float price = CommodityManager::GetInstance().GetListPrice(commodity);
    PlayerDataManager::GetInstance().GetPlayerData().UserTotalCash += price;
    CountPurchase(price);
}

static void SendCommodityEvent(int commodity) { NativeBridge::SetAdjustEvent(fmt::format("commodity_{}", commodity)); }

// Each of a player's first five purchases has an event of its own.
static void SendPurchaseOrdinalEvent() {
    Store& store = Store::Get();
    const int before = store.GetInt("user_cash_GameBuyCount");
    if (before > 4) return;
    NativeBridge::SetAdjustEvent(fmt::format("purchase_{}", before + 1));
    store.SetInt("user_cash_GameBuyCount", before + 1);
}

static void SendPayerDay5To7Event() {
    if (!AppOpenCountManager::GetInstance().IsOnDays5To7()) return;
    NativeBridge::SetAdjustEvent("purchase_day_5_to_7");
    NativeBridge::SetAdjustEventOnce("payer_day_5_to_7", "key_cash_pay_at_day_5_to_7");
}

static void FinishPurchase() {
    NativeBridge::SetAdjustEvent("purchase");
    SendPayerDay5To7Event();
    Store::Get().SavePurchase();
}

// A purchase without goods is confirmed in words. One from before the game was closed comes before there is a scene for
// these words: then the home screen shows its picture, among what else has arrived.
static void ShowResult(const char* picture, const std::function<void(PurchaseResultWindow&)>& show) {
    if (!PanelHelper::GetInstance()) return ShowRewards({{0, PrizeType::none, 1, picture, "1"}});
    PanelHelper::Open("PurchaseResultWindow", [&](Object& window) { show(*window.Get<PurchaseResultWindow>()); });
}

static Prize GetBoosters(const CommodityPack& pack) {
    return {0,
            pack.RandomPosRocket,
            pack.RandomPosBomb,
            pack.RandomPosBall,
            pack.HammerNum,
            pack.CrossRocketNum,
            pack.FerrisWheelNum};
}

static void AddGoods(const CommodityPack& pack) {
    PlayerDataManager& players = PlayerDataManager::GetInstance();
    PlayerData& player = players.GetPlayerData();
    Prize goods = GetBoosters(pack);
    goods.Coins = pack.Coins;
    GrantPrize(goods);
    if (pack.CommodityId == Commodities::RemoveAds) player.RemoveAds = 1;
    if (pack.CommodityId == Commodities::Bundles) player.HasBuyFirstPackInShop = 1;
    CountPrice(pack.CommodityId);
    players.AddInfiniteLifeHours(pack.InfiniteLifeHours); // which saves it all
}

static void GrantPack(const CommodityPack& pack, const std::function<void()>& tellSeller) {
    AddGoods(pack);
    PurchaseGrant::ShowPurchasedItems(pack);
    tellSeller();
    if (pack.CommodityId == Commodities::RemoveAds)
        ShowResult("no_ads", [](PurchaseResultWindow& window) { window.ShowResult(PurchaseResult::success); });
    PlayerDataManager::GetInstance().onBought();
    if (NativeBridge::IsAdsRemoved()) NativeBridge::HideBanner();
    SendCommodityEvent(pack.CommodityId);
    SendPurchaseOrdinalEvent();
    FinishPurchase();
}

// Three commodities are no packs: the piggy bank, more moves in a level, and the paid half of the monthly sign-in.
static void GrantSpecial(int commodity) {
    switch (commodity) {
        case Commodities::PiggyBank: PiggyBankManager::GetInstance().ClaimBought(); break;
        case Commodities::FiveMoves: onMovesBought(); break;
        case Commodities::MonthSign:
            onMonthSignBought();
            ShowResult("calendar_gift", &PurchaseResultWindow::ShowMonthSignSuccess);
            PlayerDataManager::GetInstance().onBought();
            break;
        default: return LogError("nobody knows commodity {}, so nothing was granted", commodity);
    }
    CountPrice(commodity);
    PlayerDataManager::GetInstance().Save();
    SendCommodityEvent(commodity);
    FinishPurchase();
}

static const Handler granting(onPurchased, &PurchaseGrant::Grant);

void PurchaseGrant::Grant(int commodity) {
    if (const SoldPack sold = findPack(commodity); sold.pack) GrantPack(*sold.pack, sold.onBought);
    else GrantSpecial(commodity);
}

static std::string GetLifeText(const CommodityPack& pack) {
    if (pack.GivesLivesForEver()) return "~";
    const float hours = pack.InfiniteLifeHours;
    return hours <= 24 ? fmt::format("{:g}H", hours) : fmt::format("{:g}D", hours / 24);
}

std::vector<RewardItem> PurchaseGrant::ListGoods(const CommodityPack& pack) {
    std::vector<RewardItem> goods = ListPrize(GetBoosters(pack));
    if (pack.Coins != 0)
        goods.push_back({0, PrizeType::gold, pack.Coins, IconNames::CoinPack3, fmt::format("{}", pack.Coins)});
    if (const float hours = pack.InfiniteLifeHours; hours != 0)
        goods.push_back({0, PrizeType::live, int(hours), IconNames::InfiniteHeart, GetLifeText(pack)});
    return goods;
}

// The window that sold them closes, and what waits for it goes on. False when none is shown.
static bool ShowInSeller(const std::vector<RewardItem>& goods) {
    if (ShowRewardsInPlaceOf("HallowPackWindow", goods) || ShowRewardsInPlaceOf("GiftPackageWindow", goods))
        return true;
    ReliveGiftPack* const bundle = ReliveGiftPack::GetInstance();
    if (bundle && bundle->ShowGrantedGoods(goods)) return true;
    if (!ShowRewardsInPlaceOf("HardPackWindow", goods)) return false;
    PackOffer::Hard().Advance();
    return true;
}

void PurchaseGrant::ShowPurchasedItems(const CommodityPack& pack) {
    const std::vector<RewardItem> goods = ListGoods(pack);
    if (goods.empty()) return;
    if (!ShowInSeller(goods)) ShowRewards(goods);
    if (Object* const offer = PanelHelper::FindShown("RelivePackWindow")) offer->Get<PackWindow>()->OnPurchased();
}
