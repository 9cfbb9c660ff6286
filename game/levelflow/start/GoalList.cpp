#include "game/levelflow/start/GoalList.h"

#include "game/board/GamePlay.h"
#include "game/board/elements/ElementTemplates.h"

COMPONENT(GoalList);

void GoalList::Refresh() {
    const GamePlay* const game = GamePlay::GetInstance();
    const std::size_t count = game ? game->mTargetList.size() : 0;
    for (std::size_t i = 0; i < mTargetElementList.size(); ++i) {
        mTargetElementList[i]->SetActive(i < count);
        if (i > 0) mV_Line_List[i - 1]->SetActive(i < count);
        if (i >= count) continue;
        const LevelTarget& target = game->mTargetList[i];
        mIcon[i]->picture = GetTargetSpriteName(target);
        mTextNum[i]->text = std::to_string(target.mRequired);
    }
}
