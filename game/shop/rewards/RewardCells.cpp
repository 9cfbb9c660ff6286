#include "game/shop/rewards/RewardCells.h"

#include <algorithm>

COMPONENT(RewardCells);

// The rows are as even as they get.
static Vec2 GetPlace(int index, int count) {
    const int rows = (count + 2) / 3;
    for (int row = 0;; ++row) {
        const int length = (count + rows - row - 1) / (rows - row);
        if (index < length)
            return Vec2{float(index) - float(length - 1) / 2, float(rows - 1) / 2 - float(row)} * Vec2{200, 216};
        index -= length;
        count -= length;
    }
}

void RewardCells::Show(const std::vector<RewardItem>& rewards) {
    mCount = int(std::min(rewards.size(), mElementList.size()));
    const float scale = mCount == 1 ? 1.5f : 1;
    GetObject().scale = {scale, scale};
    for (int i = 0; i < int(mElementList.size()); ++i) {
        MultiItemGetElement& cell = *mElementList[std::size_t(i)];
        cell.GetObject().SetActive(i < mCount);
        if (i >= mCount) continue;
        cell.GetObject().position = GetPlace(i, mCount);
        cell.SetData(rewards[std::size_t(i)], Interval * float(i));
    }
}

void RewardCells::OnHidden() {
    for (const auto& cell : mElementList) cell->GetObject().SetActive(false);
}
