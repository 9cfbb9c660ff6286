// After a claim the prize is shown first, and then comes whatever waits for this window to close.
#include "game/events/ClaimWindow.h"

#include "game/app/widgets/PointerListener.h"
#include "game/shop/rewards/ShowRewards.h"

#include <algorithm>

void ClaimWindow::OnCreated() {
    EventWindow::OnCreated();
    OnClick(mButtonClaim, {this, &ClaimWindow::OnClaim});
}

void ClaimWindow::OnShown() {
    EventWindow::OnShown();
    SetCallbacks({}, {});
    Refresh();
}

void ClaimWindow::SetCallbacks(Callback<> onPlay, Callback<> onClose) {
    mOffersPlay = bool(onPlay);
    EventWindow::SetCallbacks(std::move(onPlay), std::move(onClose));
    ShowButtons();
}

void ClaimWindow::ShowButtons() {
    const bool canClaim = CanClaim(), offersPlay = mOffersPlay && !IsComplete();
    mButtonClaim->SetActive(canClaim);
    for (Object* button : mButtonClose) button->SetActive(!canClaim);
    mButtonPlay->SetActive(!canClaim && offersPlay);
    mButtonContinue->SetActive(!canClaim && !offersPlay);
}

void ClaimWindow::OnClaim() {
    mClaimed = ListPrize(Claim(), GetLifeTimeUnit());
    const bool isOffered =
        mAdsWidget && !mClaimed.empty() &&
        mAdsWidget->Show(mClaimed, GetVideoKind(), {this, &ClaimWindow::OnVideoRefused}, GetPatience(mClaimed.size()));
    if (!isOffered) return ShowClaimed();
    mUI->SetActive(false);
    sOffering = this;
}

// Adds what the video has brought. The player has seen the other lines already, so it counts up the coins or comes
// last.
static void AddCoins(std::vector<RewardItem>& lines, int coins) {
    const auto line = std::ranges::find(lines, PrizeType::gold, &RewardItem::PrizeType);
    if (line == lines.end()) return lines.push_back(ListPrize({.Coins = coins}).front());
    line->Count += coins;
    line->CountText = std::to_string(line->Count);
}

void ClaimWindow::OnAdRewarded() {
    static constexpr Prize more{.Coins = 20};
    GrantPrize(more);
    if (!sOffering || !sOffering->mAdsWidget->GetObject().IsShown()) return ShowRewards(ListPrize(more));
    AddCoins(sOffering->mClaimed, more.Coins);
    sOffering->ShowClaimed();
}

void ClaimWindow::OnVideoRefused() {
    GetObject().SetActive(false);
    mAdsWidget->FlyCoins(TakeOnClosed());
}

void ClaimWindow::ShowClaimed() {
    if (StaysOpen()) {
        mButtonClaim->SetActive(false); // while the prize is shown
        const Callback<> shown{this, &ClaimWindow::OnClaimShown};
        return mClaimed.empty() ? shown() : ShowRewards(mClaimed, shown);
    }
    const Callback<> closed = TakeOnClosed();
    GetObject().SetActive(false);
    if (mClaimed.empty()) closed();
    else ShowRewards(mClaimed, closed);
}

void ClaimWindow::OnClaimShown() {
    Refresh();
    ShowButtons();
}
