// Shows all that the player has just got, one thing after the other. Others open it with ShowRewards.
#pragma once

#include "game/shop/rewards/MultiItemGetElement.h"
#include "game/shop/rewards/RewardPopup.h"

#include <vector>

class MultiItemGetWindow : public RewardPopup {
public:
    static MultiItemGetWindow* GetInstance() { return sInstance; }

    void Show(const std::vector<RewardItem>& rewards, Callback<> closed);

private:
    PART(Object, mCells);
    PARTS(MultiItemGetElement, mElementList);

    void OnCreated() override;
    void OnHidden() override;
    void OnTapped() override;
    Routine HideNextTick();
    void ShowCells(const std::vector<RewardItem>& rewards);
    static bool CanFlyCoins();

    static inline Ref<MultiItemGetWindow> sInstance;

    int mCoins = 0;
};
