#include "game/levelflow/play/LossesWidget.h"

#include "game/app/Named.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/board/records/CollectItemType.h"
#include "game/board/records/EveryDayTaskType.h"

#include <fmt/format.h>

#include <algorithm>

COMPONENT(LossesWidget);

static int CountBells() {
    CollectItemType item{};
    int count = 0;
    for (const char* const event :
         {"CollectActivityManager.TryGetLevelCollect", "ThanksgivingCollectManager.TryGetLevelCollect"})
        if (Ask<bool>(event, &item, &count)) return count;
    return 0;
}

void LossesWidget::Refresh() {
    const int wins =
        Ask<int>("PushLevelManager.GetRemainingSeconds") > 0 ? Ask<int>("PushLevelManager.GetWinCount") : 0;
    EveryDayTaskType task{};
    int done = 0;
    const bool hasTask = Ask<bool>("EveryDayActivityManager.GetLevelCount", &task, &done);
    const int bells = CountBells();
    const bool hasCrown = wins > 0, hasCount = hasTask || bells > 0;
    mIsMoreThanALife = hasCrown || hasCount;
    const bool isOnlyALife = !mIsMoreThanALife && !PlayerDataManager::GetInstance().HasInfiniteLives();
    mTextLoss->GetObject().SetActive(mIsMoreThanALife || isOnlyALife);
    mTextLoss->Show(hasCrown && hasCount ? "{loseCrownAchievement}"
                    : hasCrown           ? "{loseCrown}"
                    : hasCount           ? "{loseAchievement}"
                                         : "{YouWillLoseOneLife}");
    mImageLiveLose->SetActive(isOnlyALife);

    mCrown->SetActive(hasCrown);
    for (int i = 0; i < int(mCrownList.size()); ++i) mCrownList[std::size_t(i)]->SetActive(i == std::min(wins, 3) - 1);
    mTask->SetActive(hasTask);
    for (std::size_t i = 0; i < mAchievementList.size(); ++i) mAchievementList[i]->SetActive(i == std::size_t(task));
    mText_Achievement_Num->text = fmt::format("+{}", done);
    mBell->SetActive(bells > 0);
    mTextBellNum->text = fmt::format("+{}", bells);

    mAdd_List[0]->SetActive(hasCrown && hasCount);
    mAdd_List[1]->SetActive(hasTask && bells > 0);
    if (mImageNothing) mImageNothing->SetActive(!mIsMoreThanALife && !isOnlyALife);
}
