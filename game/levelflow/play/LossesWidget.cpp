#include "game/levelflow/play/LossesWidget.h"

#include "game/app/player/PlayerDataManager.h"
#include "game/levelflow/start/PushLevelManager.h"

#include <fmt/format.h>

COMPONENT(LossesWidget);

void LossesWidget::Refresh() {
    const PushLevelManager& streak = PushLevelManager::GetInstance();
    const int crown = streak.GetRemainingSeconds() > 0 ? PushLevelManager::GetCrown(streak.GetWinCount()) : 0;
    const auto [task, taskSteps, bells] = findLevelCounts();
    const bool hasCrown = crown > 0, hasTask = taskSteps > 0, hasCount = hasTask || bells > 0;
    mIsMoreThanALife = hasCrown || hasCount;
    const bool isOnlyALife = !mIsMoreThanALife && !PlayerDataManager::GetInstance().HasInfiniteLives();
    mTextLoss->GetObject().SetActive(mIsMoreThanALife || isOnlyALife);
    mTextLoss->Show(hasCrown && hasCount ? "{loseCrownAchievement}"
                    : hasCrown           ? "{loseCrown}"
                    : hasCount           ? "{loseAchievement}"
                                         : "{YouWillLoseOneLife}");
    mImageLiveLose->SetActive(isOnlyALife);

    mCrown->SetActive(hasCrown);
    for (int i = 0; i < int(mCrownList.size()); ++i) mCrownList[std::size_t(i)]->SetActive(i == crown - 1);
    mTask->SetActive(hasTask);
    for (std::size_t i = 0; i < mAchievementList.size(); ++i) mAchievementList[i]->SetActive(i == std::size_t(task));
    mText_Achievement_Num->text = fmt::format("+{}", taskSteps);
    mBell->SetActive(bells > 0);
    mTextBellNum->text = fmt::format("+{}", bells);

    mAdd_List[0]->SetActive(hasCrown && hasCount);
    mAdd_List[1]->SetActive(hasTask && bells > 0);
    if (mImageNothing) mImageNothing->SetActive(!mIsMoreThanALife && !isOnlyALife);
}
