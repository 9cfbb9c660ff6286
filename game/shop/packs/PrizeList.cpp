#include "game/shop/packs/PrizeList.h"

#include "engine/layout/GridLayout.h"

#include <algorithm>

COMPONENT(PrizeList);

int PrizeList::Show(const std::vector<RewardItem>& lines) {
    for (std::size_t i = 0; i < mItemList.size(); ++i) {
        mItemList[i]->GetObject().SetActive(i < lines.size());
        if (i < lines.size()) mItemList[i]->SetItem(lines[i].IconName, "×" + lines[i].CountText);
    }
    const int count = int(std::min(lines.size(), mItemList.size()));
    if (GridLayout* const grid = GetObject().Get<GridLayout>()) {
        grid->columns = GetColumns(count);
        grid->Arrange();
    }
    return count;
}
