// The windows of events in which keys or pumpkins are collected: they show how many there are, and what they earn.
#include "engine/picture/Image.h"
#include "game/app/widgets/PointerListener.h"
#include "game/events/ClaimWindow.h"
#include "game/events/Countdown.h"
#include "game/events/PrizeChest.h"
#include "game/events/PrizeDetail.h"
#include "game/events/collect/keys/KeyActivityManager.h"
#include "game/events/collect/pumpkins/HallowCollectManager.h"

#include <fmt/format.h>

namespace {

class KeyActivityWindow : public ClaimWindow {
    PART(Text, mTextProgress);
    PART(Image, mProgressFG);

    KeyActivityManager& mManager = KeyActivityManager::GetInstance();

    void OnCreated() override {
        ClaimWindow::OnCreated();
        GetObject().GetAll<Countdown>().front()->Follow([this] { return mManager.GetRemainingSeconds(); });
    }
    void Refresh() override {
        mTextProgress->text = fmt::format("{}/{}", mManager.GetProgress(), KeyActivityManager::Target);
        mProgressFG->fill = std::min(float(mManager.GetProgress()) / KeyActivityManager::Target, 1.0f);
    }
    bool CanClaim() const override { return mManager.CanClaimPrize(); }
    Prize Claim() override { return mManager.ClaimPrize(); }
};
COMPONENT(KeyActivityWindow);

// Four chests along one bar; a tap on one shows what is in it.
class HallowCollectWindow : public ClaimWindow {
    PART(Text, mTextProgress);
    PART(Image, mProgressFG);
    PARTS(Object, mStageList);
    PARTS(Text, mTargetNumList);
    PARTS(PrizeChest, mBoxList);
    PARTS(Object, mHasGetList);
    PART(PrizeDetail, mDetail);

    HallowCollectManager& mManager = HallowCollectManager::GetInstance();

    void OnCreated() override {
        ClaimWindow::OnCreated();
        for (int stage = 0; stage < int(mBoxList.size()); ++stage) {
            Object* const box = &mBoxList[std::size_t(stage)]->GetObject();
            OnClick(box, {this, [this, stage, box] {
                              mDetail->ShowDetail(HallowCollectManager::GetStagePrize(stage), *box);
                          }});
        }
    }

    void Refresh() override {
        const int last = mManager.GetStageTarget(HallowCollectManager::StageCount - 1);
        mTextProgress->text = fmt::format("{}/{}", mManager.GetProgress(), last);
        mProgressFG->fill = std::min(float(mManager.GetProgress()) / float(last), 1.0f);
        const float length = mProgressFG->GetObject().GetSize().x;
        for (int stage = 0; stage < int(mStageList.size()); ++stage) {
            const int target = mManager.GetStageTarget(stage);
            mStageList[std::size_t(stage)]->position.x = length * (float(target) / float(last) - 0.5f);
            mTargetNumList[std::size_t(stage)]->text = std::to_string(target);
            const bool isClaimed = stage < mManager.GetClaimedCount();
            mBoxList[std::size_t(stage)]->Show(isClaimed, mManager.GetProgress() >= target);
            mHasGetList[std::size_t(stage)]->SetActive(isClaimed);
        }
    }

    bool CanClaim() const override { return mManager.CanClaimStagePrize(); }
    Prize Claim() override { return mManager.ClaimStagePrize(); }
};
COMPONENT(HallowCollectWindow);

} // namespace
