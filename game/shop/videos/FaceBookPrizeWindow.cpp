#include "game/shop/videos/FaceBookPrizeWindow.h"

#include "game/app/Named.h"
#include "game/app/player/Prize.h"
#include "game/app/player/ShowRewards.h"
#include "game/app/widgets/PointerListener.h"
#include "game/platform/GameInterfaceManager.h"

COMPONENT(FaceBookPrizeWindow);
ENTER(FaceBookPrizeWindow, GrantPrize);

void FaceBookPrizeWindow::OnCreated() {
    Dialog::OnCreated();
    sInstance = this;
    OnClick(mButtonOK, {this, [] { GameInterfaceManager::GetInstance().FollowUsOnFacebook(); }});
}

void FaceBookPrizeWindow::GrantPrize() {
    GetObject().SetActive(false);
    const Callback<> closed = std::exchange(mOnClosed, {});
    const auto prize = Ask<Prize>("FaceBookPrize.GrantPrize");
    if (prize.IsEmpty()) closed();
    else ShowRewards(ListPrize(prize, LifeTime::largestUnit), closed);
}
