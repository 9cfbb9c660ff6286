#include "game/daily/gifts/FreeRewardElement.h"

#include "game/app/CommonHelper.h"
#include "game/app/widgets/PointerListener.h"
#include "game/daily/gifts/FreeRewardManager.h"
#include "game/platform/GameInterfaceManager.h"

COMPONENT(FreeRewardElement);

void FreeRewardElement::OnCreated() {
    mPrizes->Show(ListPrize(FreeRewardManager::GetPrize(mIndex)));
    OnClick(mButtonGet,
            {this, [] { GameInterfaceManager::GetInstance().PlayVideo(VideoRewardKind::free_reward, "freerewards"); }});
}

void FreeRewardElement::UpdateState(int claimed, int lockSeconds) {
    const bool isNext = mIndex == claimed;
    mButtonGet->SetActive(isNext && lockSeconds < 0);
    mLock->SetActive(isNext && lockSeconds >= 0);
    mTextCountDown->text = CommonHelper::FormatTime(lockSeconds);
    mHasGet->SetActive(mIndex < claimed);
}
