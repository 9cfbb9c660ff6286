// Fills the rows, and pins the player's own.
#include "game/map/ranking/RankingLevelWidget.h"

#include "game/map/ranking/LevelRankingDataManager.h"

static const ComponentType<RankingLevelWidget> type("RankingLevelWidget");

static constexpr float Margin = 10; // around the rows

void RankingLevelWidget::OnCreated() { mWarpContent->SetRows({this, &RankingLevelWidget::InitItem}); }
void RankingLevelWidget::OnStarted() { mScrollRect->onScrolled.Add({this, &RankingLevelWidget::PinOwnRow}); }

void RankingLevelWidget::OnUpdate() {
    const int version = LevelRankingDataManager::GetInstance().GetVersion();
    if (std::exchange(mShownVersion, version) != version) RefreshList();
}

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
    const float pitch = mWarpContent->GetPitch(), scroll = mWarpContent->GetObject().GetAnchoredPosition().y;
    const float place = own ? float(own - ranking.GetEntries().data()) * pitch : 0;
    const bool isBelow = own && place >= scroll + GetObject().GetSize().y - 2 * Margin - pitch;
    mScrollRect->GetObject().SetEdges({{Margin, isBelow ? Margin + pitch : Margin}, {-Margin, -Margin}});
    mSelfElement->GetObject().SetActive(isBelow);
    if (isBelow) mSelfElement->SetData(*own, true);
}
