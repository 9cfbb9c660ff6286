#include "game/daily/gifts/FaceBookPrizeWindow.h"

#include "game/app/native/NativeBridge.h"
#include "game/app/widgets/PointerListener.h"
#include "game/daily/gifts/FaceBookPrize.h"
#include "game/platform/GameInterfaceManager.h"
#include "game/shop/rewards/ShowRewards.h"

COMPONENT(FaceBookPrizeWindow);

static const Handler following(onPageFollowed, &FaceBookPrizeWindow::GrantPrize);

void FaceBookPrizeWindow::OnCreated() {
    Dialog::OnCreated();
    sInstance = this;
    OnClick(mButtonOK, {this, [] { NativeBridge::FollowUsOnFacebook(); }});
}

void FaceBookPrizeWindow::GrantPrize() {
    GetObject().SetActive(false);
    const Callback<> closed = std::exchange(mOnClosed, {});
    const Prize prize = FaceBookPrize::GetInstance().GrantPrize();
    if (prize.IsEmpty()) closed();
    else ShowRewards(ListPrize(prize, LifeTime::largestUnit), closed);
}
