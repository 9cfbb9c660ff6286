// The prize first, then whatever comes after the window.
#include "game/events/ClaimWindow.h"

#include "game/app/Named.h"
#include "game/app/player/ShowRewards.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/WindowMotion.h"

ENTER(ClaimWindow, OnAdRewarded);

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
    mClaimed = Claim();
    const float seconds = mClaimed.IsEmpty() ? 0 : OpenPrize();
    if (seconds <= 0) return OnPrizeOpened();
    mButtonClaim->SetActive(false);
    CallLater(seconds, {this, &ClaimWindow::OnPrizeOpened});
}

void ClaimWindow::OnPrizeOpened() {
    const bool isOffered = mAdsWidget && !mClaimed.IsEmpty() &&
                           mAdsWidget->Show(ListClaimed(), GetVideoKind(), {this, &ClaimWindow::OnVideoRefused});
    if (!isOffered) return ShowClaimed();
    mUI->SetActive(false);
    sOffering = this;
}

void ClaimWindow::OnAdRewarded() {
    static constexpr Prize more{.Coins = 20};
    GrantPrize(more);
    if (!sOffering || !sOffering->mAdsWidget->GetObject().IsShown()) return ShowRewards(ListPrize(more));
    sOffering->mClaimed += more;
    sOffering->ShowClaimed();
}

void ClaimWindow::OnVideoRefused() {
    Leave({this, [this, closed = std::exchange(mOnClosed, {})] { mAdsWidget->FlyCoins(closed); }});
}

void ClaimWindow::ShowClaimed() {
    if (StaysOpen()) {
        mButtonClaim->SetActive(false); // while the prize is shown
        const Callback<> shown{this, &ClaimWindow::OnClaimShown};
        return mClaimed.IsEmpty() ? shown() : ShowRewards(ListClaimed(), shown);
    }
    const Callback<> closed = std::exchange(mOnClosed, {});
    if (mClaimed.IsEmpty()) {
        GetObject().SetActive(false);
        return closed();
    }
    ShowRewards(ListClaimed(), closed);
    Leave(); // below them
}

void ClaimWindow::OnClaimShown() {
    Refresh();
    ShowButtons();
}

void ClaimWindow::Leave(const Callback<>& done) {
    if (mAdsWidget) mAdsWidget->GetObject().SetActive(false);
    CommonHelper::PopOutWindow(mUI, mBG, {this, [this, done] {
                                              GetObject().SetActive(false);
                                              done();
                                          }});
}

std::vector<RewardItem> ClaimWindow::ListClaimed() const { return ListPrize(mClaimed, GetLifeTimeUnit()); }
