#include "game/map/ranking/RankingLevelWidget.h"

#include "game/map/ranking/LevelRankingDataManager.h"
#include "game/map/ranking/RankLvElement.h"

COMPONENT(RankingLevelWidget);

static LevelRankingDataManager& Ranking() { return LevelRankingDataManager::GetInstance(); }

void RankingLevelWidget::OnUpdate() {
    const int version = Ranking().GetVersion();
    if (std::exchange(mShownVersion, version) == version) return;
    mTextNobody->SetActive(GetCount() == 0);
    Refresh();
}

int RankingLevelWidget::GetCount() const { return int(Ranking().GetEntries().size()); }

int RankingLevelWidget::GetOwnIndex() const {
    const LevelRankingEntry* const own = Ranking().GetOwnEntry();
    return own ? int(own - Ranking().GetEntries().data()) : -1;
}

void RankingLevelWidget::FillRow(Object& row, int index) {
    const LevelRankingEntry& entry = Ranking().GetEntries()[std::size_t(index)];
    row.Get<RankLvElement>()->SetData(entry, index == GetOwnIndex());
}
