#include "game/shop/rewards/ItemGetWindow.h"

#include "engine/scene/Tween.h"
#include "game/shop/rewards/ShowRewards.h"

COMPONENT(ItemGetWindow);

void ItemGetWindow::Show(const RewardItem& reward, const Callback<>& closed) {
    if (IsBusy()) return ShowRewards({reward}, closed); // above this one, which somebody waits for
    mReward = reward;
    SetOnClosed(closed);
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
