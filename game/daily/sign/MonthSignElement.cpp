#include "game/daily/sign/MonthSignElement.h"

#include "game/app/CommonHelper.h"
#include "game/app/dialogs/SimpleInfoTipWindow.h"
#include "game/app/widgets/PointerListener.h"

#include <fmt/format.h>

COMPONENT(MonthSignElement);

void MonthSignElement::OnCreated() {
    OnClick(mButtonGet_Free, {this, [this] { onClaimFree(); }});
    OnClick(mButtonGet_Cash, {this, [this] { onClaimCash(); }});
    OnClick(mCanNotGet_Cash, {this, [] { SimpleInfoTipWindow::Refuse(Localize("{MonthSignTipText}").value_or("")); }});
}

static void ShowThings(const WeekSignPrize& prize, const Parts<Image>& icons, const Parts<Text>& texts) {
    const std::vector<RewardItem> lines = prize.List();
    for (std::size_t i = 0; i < icons.size(); ++i) {
        icons[i]->GetObject().SetActive(i < lines.size());
        if (i >= lines.size()) continue;
        const RewardItem& line = lines[i];
        const bool isTime = line.PrizeType == PrizeType::live_Infinite;
        icons[i]->picture = line.IconName;
        texts[i]->text = isTime ? fmt::format("×{}h", line.Count / 60) : "×" + line.CountText;
    }
}

void MonthSignElement::Show(int day) {
    const WeekSignManager& pass = WeekSignManager::GetInstance();
    const int signedDays = pass.GetSignProgress();
    const WeekSignManager::Track &free = pass.GetFreeTrack(), &paid = pass.GetPaidTrack();
    const bool isSigned = day < signedDays, isToday = day == signedDays - 1;
    ShowThings(free.prizes[day], mIcon_Free, mText_Free);
    ShowThings(paid.prizes[day], mIcon_Cash, mText_Cash);
    mCard->picture = isToday ? "card_orange" : isSigned ? "card_blue" : "card_gray";
    mTextDay->Show(fmt::format("{{SevenDayPrize_Day_{}}}", day));
    mToday->SetActive(isToday);
    mButtonGet_Free->SetActive(pass.CanClaim(free, day));
    mHasGet_Free->SetActive(pass.IsClaimed(free, day));
    mButtonGet_Cash->SetActive(pass.CanClaim(paid, day));
    mCanNotGet_Cash->SetActive(isSigned && !pass.HasBought() && !pass.IsClaimed(paid, day));
    mHasGet_Cash->SetActive(pass.IsClaimed(paid, day));
    mCountDown->SetActive(day == signedDays);
    mCountDownEnd = DateTime::Now().Date().AddDays(1).AddSeconds(-1);
}

// After midnight it stays at 00:00: the map signs the day when the player comes home.
Routine MonthSignElement::KeepCounting() {
    while (true) {
        mText_CountDown->text = CommonHelper::FormatTime(int(mCountDownEnd - DateTime::Now()));
        co_await Seconds(1);
    }
}
