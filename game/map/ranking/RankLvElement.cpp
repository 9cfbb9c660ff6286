#include "game/map/ranking/RankLvElement.h"

#include "engine/scene/Template.h"
#include "game/map/ranking/LevelRankingDataManager.h"

COMPONENT(RankLvElement);

void RankLvElement::SetData(const LevelRankingEntry& entry, bool isOwn) {
    mBG->picture = isOwn ? "row_self" : "row";
    for (std::size_t i = 0; i < mRanking.size(); ++i) mRanking[i]->SetActive(int(i) == entry.rank);
    const bool hasMedal = entry.rank >= 0 && entry.rank < int(mRanking.size());
    mTextRanking->text = hasMedal ? "" : std::to_string(entry.rank + 1);
    mIcon->ShowUser(entry.userId);
    mTextName->text = entry.userName;
    mTextLevel->Show("{Level} " + std::to_string(entry.score));
}
