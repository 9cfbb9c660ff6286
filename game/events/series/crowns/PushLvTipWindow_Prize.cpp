#include "game/events/series/crowns/PushLvTipWindow_Prize.h"

#include "engine/scene/Tween.h"
#include "game/levelflow/start/PushLevelManager.h"

COMPONENT(PushLvTipWindow_Prize);

void PushLvTipWindow_Prize::OnShown() {
    PushLevelManager& manager = PushLevelManager::GetInstance();
    mMossaWidget->SetActive(manager.CanShowCharacterTip());
    mUI->position.y = mMossaWidget->IsActive() ? 40 : 0;
    manager.SetCharacterTipShown();
    Dialog::OnShown();
    ShowStreak();
}

void PushLvTipWindow_Prize::ShowStreak() {
    static constexpr float fills[] = {0, 0.12f, 0.5f, 1};
    const int crown = PushLevelManager::GetCrown(PushLevelManager::GetInstance().GetWinCount());
    mFG->fill = 0;
    mSign->position = mPosList[0]->position;
    LightCrown(0);
    MoveTo(mSign, mPosList[std::size_t(crown)]->position, 0.2f, Ease::OutBack).Delay(0.5f);
    FillTo(mFG, fills[crown], 0.2f, Ease::OutSine).Delay(0.5f).Then({this, [this, crown] { LightCrown(crown); }});
}

void PushLvTipWindow_Prize::LightCrown(int crown) {
    for (std::size_t i = 0; i < mBgList.size(); ++i) {
        const bool isLit = int(i) == crown - 1;
        mBgList[i]->SetActive(isLit);
        mNormalBgList[i]->SetActive(!isLit);
        if (isLit) ShakeScale(mBgList[i]->GetParent(), {0.15f, 0.15f}, 0.3f);
    }
}
