#include "game/daily/sign/MonthSignWidget.h"

#include "game/app/native/NativeBridge.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/store/Commodities.h"
#include "game/app/widgets/PointerListener.h"
#include "game/platform/GameInterfaceManager.h"
#include "game/shop/packs/CommodityManager.h"
#include "game/shop/rewards/ShowRewards.h"

#include <fmt/format.h>

#include <algorithm>

COMPONENT(MonthSignWidget);

static WeekSignManager& GetWeekSign() { return WeekSignManager::GetInstance(); }

// The pass isn't sold for a week that has just ended. The next one begins on the map.
static bool IsPassSold() {
    const WeekSignManager& pass = GetWeekSign();
    return !pass.HasBought() && !(pass.IsValid() && pass.IsWeekOver());
}

void MonthSignWidget::OnCreated() {
    PlayerDataManager::GetInstance().onBought.Add({this, &MonthSignWidget::Refresh});
    OnClick(mButtonBuy, {this, [] { GameInterfaceManager::GetInstance().BuyCommodity(Commodities::MonthSign); }});
    for (int day = 0; day < int(mElementList.size()); ++day) {
        MonthSignElement& row = *mElementList[std::size_t(day)];
        row.onClaimFree = {this, [this, day] { ShowPrize(GetWeekSign().ClaimFree(day)); }};
        row.onClaimCash = {this, [this, day] { ShowPrize(GetWeekSign().ClaimCash(day)); }};
    }
}

void MonthSignWidget::OnShown() {
    NativeBridge::SetAdjustEvent("week_pass_shown");
    GetWeekSign().AddOpenCount();
    Refresh();
    KeepCounting();
}

void MonthSignWidget::Refresh() {
    const bool hasBought = GetWeekSign().HasBought();
    mText_BeforeBuy->SetActive(!hasBought);
    mButtonBuy->SetActive(IsPassSold());
    mText_AfterBuy->SetActive(hasBought);
    mTextPrice->text = CommodityManager::GetInstance().GetPriceText(Commodities::MonthSign);
    for (int day = 0; day < int(mElementList.size()); ++day) mElementList[std::size_t(day)]->Show(day);
}

Routine MonthSignWidget::KeepCounting() {
    while (true) {
        const int seconds = std::max(GetWeekSign().GetRemainingSeconds(), 0);
        mTextCountDown->Show(fmt::format("{{EndIn}} {}d", (seconds + DateTime::Day - 1) / DateTime::Day));
        mButtonBuy->SetActive(IsPassSold());
        co_await Seconds(1);
    }
}

// Scrolls so that the day that was signed last is the second one in view.
void MonthSignWidget::ScrollToProgress() {
    Object& content = *mScrollRect->GetContent();
    const float most = std::max(content.GetSize().y - mScrollRect->GetObject().GetSize().y, 0.f);
    const float row = content.GetSize().y / float(mElementList.size());
    const float scrolled = std::clamp(float(GetWeekSign().GetSignProgress() - 2) * row, 0.f, most);
    content.SetAnchoredPosition({0, scrolled});
}

void MonthSignWidget::ShowPrize(const WeekSignPrize& prize) {
    if (const std::vector<RewardItem> lines = prize.List(); !lines.empty()) ShowRewards(lines);
    Refresh();
}
