// The prize first, then whatever comes after the window.
#include "game/events/ClaimWindow.h"

#include "game/app/PointerListener.h"
#include "game/app/ShowRewards.h"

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
    const bool canClaim = CanClaim();
    mButtonClaim->SetActive(canClaim);
    for (Object* button : mButtonClose) button->SetActive(!canClaim);
    mButtonPlay->SetActive(!canClaim && mOffersPlay);
    mButtonContinue->SetActive(!canClaim && !mOffersPlay);
}

void ClaimWindow::OnClaim() {
    mClaimed = Claim();
    const bool isOffered = mAdsWidget && !mClaimed.IsEmpty() &&
                           mAdsWidget->Show(ListPrize(mClaimed), GetVideoKind(), {this, &ClaimWindow::OnVideoRefused});
    if (isOffered) mUI->SetActive(false);
    else ShowClaimed();
}

void ClaimWindow::OnAdRewarded() {
    if (!mAdsWidget || !mAdsWidget->GetObject().IsShown()) return;
    static constexpr Prize more{.Coins = 20};
    GrantPrize(more);
    mClaimed += more;
    ShowClaimed();
}

void ClaimWindow::OnVideoRefused() {
    const Callback<> closed = std::exchange(mOnClosed, {});
    GetObject().SetActive(false);
    mAdsWidget->FlyCoins(closed);
}

void ClaimWindow::ShowClaimed() {
    if (StaysOpen()) {
        Refresh();
        return ShowRewards(ListPrize(mClaimed), {this, &ClaimWindow::ShowButtons});
    }
    const Callback<> closed = std::exchange(mOnClosed, {});
    GetObject().SetActive(false);
    if (mClaimed.IsEmpty()) closed();
    else ShowRewards(ListPrize(mClaimed), closed);
}
