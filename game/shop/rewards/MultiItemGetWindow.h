// Shows all that the player has just got, one thing after the other. Others open it with ShowRewards.
#pragma once

#include "game/shop/rewards/RewardCells.h"
#include "game/shop/rewards/RewardPopup.h"

#include <vector>

class MultiItemGetWindow : public RewardPopup {
public:
    // What it shows already stays, and whoever waits for that is called, too.
    void Show(const std::vector<RewardItem>& rewards, const Callback<>& closed);

private:
    PART(RewardCells, mCells);

    void OnTapped() override;
    Routine HideNextTick();
    static bool CanFlyCoins();

    std::vector<RewardItem> mRewards;
    int mCoins = 0;
};
