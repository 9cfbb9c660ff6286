#include "game/shop/packs/CommodityManager.h"

#include "engine/base/Assets.h"
#include "engine/base/Log.h"
#include "engine/base/Strings.h"
#include "game/app/GameLog.h"
#include "game/app/Only.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/store/Commodities.h"
#include "game/app/widgets/Label.h"
#include "game/platform/GameInterfaceManager.h"

#include <fmt/format.h>
#include <nlohmann/json.hpp>

#include <algorithm>
#include <cmath>

static const Handler reading(onProductsListed,
                             [](const std::string& json) { CommodityManager::GetInstance().ReadCommodityInfos(json); });

// The products in the order of their commodities' numbers. In the store, their names begin with `listing`.
static constexpr std::string_view listing = "r5_tnhe014407011.";
static constexpr std::string_view products[] = {
    "removeads.0099",
    "coin.0199",
    "coin.0499",
    "coin.0999",
    "coin.1999",
    "coin.3999",
    "coin.7999",
    "pack1.0199",
    "pack2.0699",
    "pack3.1299",
    "pack4.2499",
    "pack5.4999",
    "pack6.9999",
    "gift1.0199",
    "gift2.0399",
    "gift3.0799",
    "gift4.1999",
    "gift5.3999",
    "gift6.8999",
    "piggybank.499",
    "lifepack.0099",
    "mothersdaypack1.199",
    "mothersdaypack2.999",
    "mothersdaypack3.4999",
    "fatherdaypack1.199",
    "fathersdaypack2.999",
    "fathersdaypack3.4999",
    "summerdaypack1.199",
    "summerdaypack2.999",
    "summerdaypack3.4999",
    "independencedaypack1.199",
    "independencedaypack2.999",
    "independencedaypack3.4999",
    "purchasesteps.099",
    "dailygift.199",
    "2000levelspack1.199",
    "2000levelspack2.999",
    "2000levelspack3.4999",
    "maritimefestival1.199",
    "maritimefestival2.999",
    "maritimefestival3.4999",
    "halloween1.199",
    "halloween2.999",
    "halloween3.4999",
    "relivepack.0199",
    "relivepack.1199",
    "relivepack.2199",
    "relivepack.3199",
    "specialoffer.0299",
    "specialoffer.1299",
    "specialoffer.2299",
    "specialoffer.3299",
    "thanksgivingday1.199",
    "thanksgivingday2.999",
    "thanksgivingday3.4999",
    "2020christmas1.199",
    "2020christmas2.999",
    "2020christmas3.4999",
    "2021springfestival1.199",
    "2021springfestival2.999",
    "2021springfestival3.4999",
    "easterpack1.199",
    "easterpack2.999",
    "easterpack3.4999",
};
static_assert(std::size(products) == Commodities::Count);

// Prices have up to seven digits, but no more than they need.
std::string CommodityInfo::GetPriceInfo() const {
    const std::string digits = fmt::format("{:.7g}", GetPrice());
    return price_currency_code + " " + Replace(digits, ".", Localize("{DecimalSign}").value_or("."));
}

CommodityManager& CommodityManager::GetInstance() { return Only<CommodityManager>(); }

void CommodityManager::Init() {
    mInfos.clear();
    ReadCommodityInfos(Assets::Read("platform/DefaultCommodityInfo.json").value_or(""));
    mListed = mInfos;
    ReadCommodityInfos(NativeBridge::GetIapJson());
}

int CommodityManager::GetCommodityId(std::string_view productId) {
    if (!productId.starts_with(listing)) return -1;
    const auto found = std::ranges::find(products, productId.substr(listing.size()));
    return found == std::end(products) ? -1 : int(found - std::begin(products));
}

static std::string ReadText(const nlohmann::json& record, const char* name) {
    const auto found = record.is_object() ? record.find(name) : record.end();
    if (found == record.end()) return "";
    return found->is_string() ? found->get<std::string>() : found->dump();
}

void CommodityManager::ReadCommodityInfos(const std::string& text) {
    if (text.empty()) return;
    const auto list = nlohmann::json::parse(text, nullptr, false);
    if (!list.is_array()) return LogError("设置商品数据 null");
    int faulty = 0;
    for (const nlohmann::json& record : list) {
        CommodityInfo info{-1, ReadText(record, "productId"), ReadText(record, "price_currency_code")};
        const auto price = ParseFloat(ReadText(record, "price"));
        if (info.productId.empty() || !price || !std::isfinite(*price) || *price < 0) {
            ++faulty;
            continue;
        }
        info.price = *price;
        info.int_id = GetCommodityId(info.productId);
        if (info.int_id < 0) GameLog::LogError("仅在编辑器上输出，商品信息错误：{}", info.productId);
        const auto known = std::ranges::find(mInfos, info.productId, &CommodityInfo::productId);
        if (known == mInfos.end()) mInfos.push_back(info);
        else *known = info;
    }
    if (faulty > 0) LogError("{} of the store's products have no price that is a number, so theirs stay", faulty);
    GameLog::Log("仅在编辑器上输出，商品信息，数量：{}", mInfos.size());
}

static const CommodityInfo* FindInfo(const std::vector<CommodityInfo>& infos, int commodity) {
    const auto found = std::ranges::find(infos, commodity, &CommodityInfo::int_id);
    return found == infos.end() || commodity < 0 ? nullptr : &*found;
}

const CommodityInfo* CommodityManager::GetCommodityInfo(int commodity) const { return FindInfo(mInfos, commodity); }

float CommodityManager::GetListPrice(int commodity) const {
    const CommodityInfo* const info = FindInfo(mListed, commodity);
    return info ? info->GetPrice() : 0;
}

std::string CommodityManager::GetPriceText(int commodity) const {
    const CommodityInfo* const info = GetCommodityInfo(commodity);
    return info ? info->GetPriceInfo() : "";
}
