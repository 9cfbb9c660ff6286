// Offers a video for more of what the player has just been given. It stands in a window's template beside the panel,
// which makes room for it:
//
//     <VideoOffer as="mAdsWidget" hidden="true" label="{FreeCoins}" more="+20" placement="leveldouble"
//                 milestone="weekday_task"/>
//
//     if (!mAdsWidget->Show(ListPrize(prize), VideoRewardKind::everyDayActivityAds, {this, &TaskWindow::OnNoThanks}, 2))
//         ShowRewards(…);                       no video is ready
//     void TaskWindow::OnAdRewarded()           is called by game/VideoRewards.cpp
//
// A video that is broken off changes nothing, and the offer stays. Whoever hides the window hides the offer too.
#pragma once

#include "game/platform/VideoRewardKind.h"
#include "game/shop/rewards/RewardCells.h"

#include <string>

class VideoOffer : public Component {
public:
    // After `patience` seconds the player may refuse.
    bool Show(const std::vector<RewardItem>& rewards, VideoRewardKind kind, Callback<> refused, float patience);

    // Lets the coins fly that are among the rewards, and calls when they have landed, or at once.
    void FlyCoins(const Callback<>& landed) const;

private:
    PART(RewardCells, mCells);
    PART(Object, mButtonAds);
    PART(Object, mButtonNoThanks);
    VALUE(std::string, mPlacement, "");
    VALUE(std::string, mMilestone, ""); // the start of its milestones' names, if it has any

    void OnCreated() override;
    void OnHidden() override;
    Routine ShowButtons(float patience);
    void OnVideoClicked();

    VideoRewardKind mKind = VideoRewardKind::autoMax;
    Callback<> mRefused;
    int mCoins = 0;
};
