// The windows of events in which something is collected: how much of it there is, and what for.
#include "engine/Image.h"
#include "engine/Tween.h"
#include "game/app/PointerListener.h"
#include "game/events/ClaimWindow.h"
#include "game/events/PrizeList.h"
#include "game/events/collect/keys/KeyActivityManager.h"
#include "game/events/collect/pumpkins/HallowCollectManager.h"
#include "game/events/collect/snowman/SnowmanManager.h"

#include <fmt/format.h>

namespace {

class KeyActivityWindow : public ClaimWindow {
    PART(Text, mTextProgress);
    PART(Image, mProgressFG);

    KeyActivityManager& mManager = KeyActivityManager::GetInstance();

    void Refresh() override {
        mTextProgress->text = fmt::format("{}/{}", mManager.GetProgress(), KeyActivityManager::Target);
        mProgressFG->fill = std::min(float(mManager.GetProgress()) / KeyActivityManager::Target, 1.0f);
    }
    bool CanClaim() const override { return mManager.CanClaimPrize(); }
    Prize Claim() override { return mManager.ClaimPrize(); }
};
const ComponentType<KeyActivityWindow> keys("KeyActivityWindow");

// Four chests along one bar; a tap on one shows what is in it.
class HallowCollectWindow : public ClaimWindow {
    PART(Text, mTextProgress);
    PART(Image, mProgressFG);
    PARTS(Object, mStageList);
    PARTS(Text, mTargetNumList);
    PARTS(Image, mBoxList);
    PART(Object, mBlock);
    PART(Object, mDetailObj);
    PART(PrizeList, mPrizes);

    HallowCollectManager& mManager = HallowCollectManager::GetInstance();

    void OnCreated() override {
        ClaimWindow::OnCreated();
        for (std::size_t i = 0; i < mBoxList.size(); ++i)
            OnClick(&mBoxList[i]->GetObject(), {this, [this, i] { ShowDetail(int(i)); }});
        OnClick(mBlock, {this, [this] { ShowDetail(-1); }});
    }

    void Refresh() override {
        ShowDetail(-1);
        const int last = mManager.GetStageTarget(HallowCollectManager::StageCount - 1);
        mTextProgress->text = fmt::format("{}/{}", mManager.GetProgress(), last);
        mProgressFG->fill = std::min(float(mManager.GetProgress()) / float(last), 1.0f);
        const float length = mProgressFG->GetObject().GetSize().x;
        for (int stage = 0; stage < int(mStageList.size()); ++stage) {
            const int target = mManager.GetStageTarget(stage);
            mStageList[std::size_t(stage)]->position.x = length * (float(target) / float(last) - 0.5f);
            mTargetNumList[std::size_t(stage)]->text = std::to_string(target);
            mBoxList[std::size_t(stage)]->picture =
                stage < mManager.GetClaimedCount() ? "chest_gold_open" : "chest_gold";
        }
    }

    void ShowDetail(int stage) {
        mBlock->SetActive(stage >= 0);
        mDetailObj->SetActive(stage >= 0);
        if (stage < 0) return;
        mPrizes->Show(HallowCollectManager::GetStagePrize(stage));
        mDetailObj->scale = {0.2f, 0.2f};
        ScaleTo(mDetailObj, 1, 0.2f, Ease::OutBack);
    }

    bool CanClaim() const override { return mManager.CanClaimStagePrize(); }
    Prize Claim() override { return mManager.ClaimStagePrize(); }
};
const ComponentType<HallowCollectWindow> pumpkins("HallowCollectWindow");

} // namespace
