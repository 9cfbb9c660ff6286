#include "game/shop/rewards/ItemGetWindow.h"

#include "engine/scene/Tween.h"
#include "game/app/Named.h"
#include "game/app/player/ShowRewards.h"

COMPONENT(ItemGetWindow);
ENTER(ItemGetWindow, ShowWithCallback);

void ItemGetWindow::OnCreated() {
    RewardPopup::OnCreated();
    sInstance = this;
}

void ItemGetWindow::ShowWithCallback(const RewardItem& reward, Callback<> closed) {
    if (IsBusy()) return ShowRewards({reward}, closed); // above this one, which somebody waits for
    mReward = reward;
    SetOnClosed(std::move(closed));
    mIcon->overridePicture = reward.IconName;
    mIcon->GetObject().SetSize(reward.IconSize);
    mTextNum->text = "*" + reward.CountText;
    KillTweens(mGroup);
    mGroup->scale = {};
    ScaleTo(mGroup, 1, 0.3f, Ease::OutBack);
    Begin(0.2f);
}

void ItemGetWindow::OnTapped() {
    GetObject().SetActive(false);
    Finish(IsCounterShown() && mReward.PrizeType == PrizeType::gold, mReward.Count);
}
