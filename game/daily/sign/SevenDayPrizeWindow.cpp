#include "game/daily/sign/SevenDayPrizeWindow.h"

#include "engine/picture/Group.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/player/IconNames.h"
#include "game/app/widgets/PointerListener.h"
#include "game/daily/sign/SevenDayPrize.h"
#include "game/daily/wheels/Wheel.h"
#include "game/platform/strategy/FeatureAndStrategyManager.h"
#include "game/shop/rewards/ShowRewards.h"

COMPONENT(SevenDayPrizeWindow);

static SevenDayPrize& GetPrizes() { return SevenDayPrize::GetInstance(); }

// Coins are the pile on the card of their day, and with a video as many fly as without it.
static std::vector<RewardItem> ListDay(const Prize& prize, int rate = 1) {
    std::vector<RewardItem> lines = ListPrize(prize);
    for (RewardItem& line : lines) {
        const int count = line.Count /= rate;
        if (line.PrizeType == PrizeType::gold)
            line.IconName = count < 50    ? IconNames::CoinPack1
                            : count < 100 ? IconNames::CoinPack2
                                          : IconNames::CoinPack3;
    }
    return lines;
}

void SevenDayPrizeWindow::OnCreated() {
    Dialog::OnCreated();
    sInstance = this;
    OnClick(mButtonClaim, {this, &SevenDayPrizeWindow::Claim});
}

void SevenDayPrizeWindow::OnShown() {
    Dialog::OnShown();
    NativeBridge::SetAdjustEvent("sign_in_shown");
    mToday = GetPrizes().GetTodayIndex();
    const std::vector<int> rates = GetPrizes().GetClaimRates();
    for (std::size_t day = 0; day < mElementList.size(); ++day) mElementList[day]->Show(mToday, rates[day] != 0);
    EnableClaimAfterDelay();
}

// The button takes no taps at first, so that the player sees what he gets.
Routine SevenDayPrizeWindow::EnableClaimAfterDelay() {
    const Ref<Group> look = &mButtonClaim->GetOrAdd<Group>();
    look->alpha = 0.5f;
    mButtonClaim->ignoresTaps = true;
    co_await Seconds(1.5f);
    mButtonClaim->ignoresTaps = false;
    look->alpha = 1;
    BounceIn(mButtonClaim);
}

void SevenDayPrizeWindow::Claim() {
    if (OfferDouble()) return mUI->SetActive(false);
    const Callback<> closed = std::exchange(mOnClosed, {});
    const Prize prize = GetPrizes().ClaimToday(1);
    GetObject().SetActive(false);
    if (prize.IsEmpty()) closed();
    else ShowRewards(ListDay(prize), closed);
}

bool SevenDayPrizeWindow::OfferDouble() {
    if (mToday < 0 || FeatureAndStrategyManager::IsActive(StrategyId::no_ads_double)) return false;
    const bool isNew = GetReachedLevel() < 5 || GetPrizes().GetTotalSignCount() < 3;
    return mDoubleWidget->Show(ListDay(SevenDayPrize::Prizes[mToday]), VideoRewardKind::signInPrizeDouble,
                               {this, &SevenDayPrizeWindow::OnNoThanks}, isNew ? 0 : 1.5f);
}

// Who has taken the prize without waiting for the video gets it once more when that comes.
void SevenDayPrizeWindow::OnAdRewarded() {
    const bool isOpen = sInstance && sInstance->mDoubleWidget->GetObject().IsShown();
    const Callback<> closed = isOpen ? sInstance->TakeOnClosed() : Callback<>();
    if (isOpen) sInstance->GetObject().SetActive(false);
    Prize prize = GetPrizes().ClaimToday(2);
    if (prize.IsEmpty()) GrantPrize(prize = GetPrizes().GetLastPrize());
    ShowRewards(ListDay(prize, isOpen ? 2 : 1), closed);
}

void SevenDayPrizeWindow::OnNoThanks() {
    const Callback<> closed = std::exchange(mOnClosed, {});
    GetPrizes().ClaimToday(1);
    GetObject().SetActive(false);
    mDoubleWidget->FlyCoins(closed);
}
