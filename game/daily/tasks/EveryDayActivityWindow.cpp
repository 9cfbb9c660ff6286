// Shows the task of the weekday: how far it is, and the coins for each of its steps.
#include "engine/picture/Image.h"
#include "game/daily/tasks/EveryDayActivityManager.h"
#include "game/events/ClaimWindow.h"
#include "game/events/Countdown.h"

#include <fmt/format.h>

namespace {

class EveryDayActivityWindow : public ClaimWindow {
    PART(Image, mIcon);
    PART(Label, mTextDesc);
    PART(Text, mTextProgress);
    PART(Image, mProgressFG);
    PARTS(Object, mStepList); // along the bar
    PARTS(Text, mTargetNumList);
    PARTS(Text, mPrizeNumList);
    PARTS(Object, mHasGetList);

    void OnCreated() override {
        ClaimWindow::OnCreated();
        GetObject().GetAll<Countdown>().front()->Follow([this] { return mManager.GetRemainingSeconds(); });
    }

    void Refresh() override {
        const EveryDayTask* const task = mManager.GetCurrentTask();
        if (!task) return;
        mTextTitle->Show(fmt::format("{{{}}}", task->TitleKey));
        mIcon->picture = task->Picture;
        const std::string target = std::to_string(mManager.GetNextTarget());
        mTextDesc->Show(CanClaim() ? "{Congratulations}" : fmt::format("{{{}}}", task->DescKey), "55", target);
        ShowProgress(*task);
    }

    void ShowProgress(const EveryDayTask& task) {
        const int progress = mManager.GetProgress(), last = task.GetFinalTarget();
        mTextProgress->text = fmt::format("{}/{}", progress, last);
        mProgressFG->fill = float(progress) / float(last);
        const float height = mProgressFG->GetObject().GetSize().y;
        for (std::size_t step = 0; step < mStepList.size(); ++step) {
            mStepList[step]->position.y = height * (float(task.Targets[step]) / float(last) - 0.5f);
            mTargetNumList[step]->text = std::to_string(task.Targets[step]);
            mPrizeNumList[step]->text = fmt::format("+{}", EveryDayTask::Coins[step]);
            mHasGetList[step]->SetActive(int(step) < mManager.GetClaimedCount());
        }
    }

    bool CanClaim() const override { return mManager.HasPrizeToClaim(); }
    Prize Claim() override { return mManager.ClaimPrizes(); }
    VideoRewardKind GetVideoKind() const override { return VideoRewardKind::everyDayActivityAds; }

    EveryDayActivityManager& mManager = EveryDayActivityManager::GetInstance();
};

COMPONENT(EveryDayActivityWindow);

} // namespace
