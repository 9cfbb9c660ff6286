// Shows rewards one after the other, in rows of at most three.
#pragma once

#include "game/shop/rewards/MultiItemGetElement.h"

#include <vector>

class RewardCells : public Component {
public:
    static constexpr float Interval = 0.1f; // between two rewards

    void Show(const std::vector<RewardItem>& rewards);
    float GetSeconds() const { return Interval * float(mCount); } // until all have appeared

private:
    PARTS(MultiItemGetElement, mElementList);

    void OnHidden() override;

    int mCount = 0;
};
