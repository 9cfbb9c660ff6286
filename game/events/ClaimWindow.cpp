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
    EventWindow::SetCallbacks(std::move(onPlay), std::move(onClose));
    const bool canClaim = CanClaim();
    mButtonClaim->SetActive(canClaim);
    for (Object* button : mButtonClose) button->SetActive(!canClaim);
    if (!canClaim) return;
    mButtonPlay->SetActive(false);
    mButtonContinue->SetActive(false);
}

void ClaimWindow::OnClaim() {
    const Callback<> closed = std::exchange(mOnClosed, {});
    const std::vector<RewardItem> prizes = ListPrize(Claim());
    GetObject().SetActive(false);
    if (prizes.empty()) closed();
    else ShowRewards(prizes, closed);
}
