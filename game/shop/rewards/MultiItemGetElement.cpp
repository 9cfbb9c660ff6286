#include "game/shop/rewards/MultiItemGetElement.h"

#include "engine/scene/Tween.h"
#include "game/app/sound/AudioManager.h"

COMPONENT(MultiItemGetElement);

void MultiItemGetElement::SetData(const RewardItem& reward, float delay) {
    StopRoutines();
    mReward = reward;
    mSparkle->SetActive(false);
    KillTweens(&mIcon->GetObject());
    mIcon->GetObject().scale = {};
    RevealAfter(delay);
}

Routine MultiItemGetElement::RevealAfter(float delay) {
    if (delay > 0) co_await Seconds(delay);
    mIcon->overridePicture = mReward.IconName == IconNames::Coin ? *mCoins : mReward.IconName;
    mTextNum->text = *mTimes + mReward.CountText;
    ScaleTo(mIcon, 1, 0.3f, Ease::OutBack);
    AudioManager::PlaySound(*mSound);
    mSparkle->SetActive(true);
}
