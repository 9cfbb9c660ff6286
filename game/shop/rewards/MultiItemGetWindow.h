// Shows all that the player has just got, one thing after the other. Others open it with ShowRewards.
#pragma once

#include "game/shop/rewards/RewardCells.h"
#include "game/shop/rewards/RewardPopup.h"

#include <vector>

class MultiItemGetWindow : public RewardPopup {
public:
    static MultiItemGetWindow* GetInstance() { return sInstance; }

    void Show(const std::vector<RewardItem>& rewards, Callback<> closed);

private:
    PART(RewardCells, mCells);

    void OnCreated() override;
    void OnTapped() override;
    Routine HideNextTick();
    static bool CanFlyCoins();

    static inline Ref<MultiItemGetWindow> sInstance;

    int mCoins = 0;
};
