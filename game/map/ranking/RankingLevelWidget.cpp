// Fills the rows, and pins the player's own.
#include "game/map/ranking/RankingLevelWidget.h"

#include "game/map/ranking/LevelRankingDataManager.h"

static const ComponentType<RankingLevelWidget> type("RankingLevelWidget");

void RankingLevelWidget::OnCreated() { mWarpContent->SetRows({this, &RankingLevelWidget::InitItem}); }
void RankingLevelWidget::OnStarted() { mScrollRect->onScrolled.Add({this, &RankingLevelWidget::PinOwnRow}); }

void RankingLevelWidget::RefreshList() {
    const auto& entries = LevelRankingDataManager::GetInstance().GetEntries();
    mTextNobody->SetActive(entries.empty());
    mWarpContent->SetCount(int(entries.size()));
    PinOwnRow();
}

void RankingLevelWidget::InitItem(Object* row, int index) {
    const LevelRankingDataManager& ranking = LevelRankingDataManager::GetInstance();
    const LevelRankingEntry& entry = ranking.GetEntries()[std::size_t(index)];
    row->Get<RankLvElement>()->SetData(entry, &entry == ranking.GetOwnEntry());
}

void RankingLevelWidget::PinOwnRow() {
    const LevelRankingDataManager& ranking = LevelRankingDataManager::GetInstance();
    const LevelRankingEntry* const own = ranking.GetOwnEntry();
    const float scroll = mWarpContent->GetObject().GetAnchoredPosition().y, view = mScrollRect->GetObject().GetSize().y;
    const float place = own ? float(own - ranking.GetEntries().data()) * mWarpContent->GetPitch() : 0;
    const bool isBelow = own && place >= scroll + view - mWarpContent->GetPitch();
    mSelfElement->GetObject().SetActive(isBelow);
    if (isBelow) mSelfElement->SetData(*own, true);
}
