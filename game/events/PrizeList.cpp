// One place for each line of the prize.
#include "game/events/PrizeList.h"

static const ComponentType<PrizeList> type("PrizeList");

int PrizeList::Show(const Prize& prize) {
    const std::vector<RewardItem> lines = ListPrize(prize, LifeTime::largestUnit);
    for (std::size_t i = 0; i < mItemList.size(); ++i) {
        mItemList[i]->GetObject().SetActive(i < lines.size());
        if (i < lines.size()) mItemList[i]->SetItem(lines[i].IconName, lines[i].CountText);
    }
    return int(lines.size());
}
