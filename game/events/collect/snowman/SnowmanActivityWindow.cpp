// The snowman as far as he is, and how many snowballs his next stage takes. Finished, he jumps onto the map.
#include "engine/Image.h"
#include "engine/Tween.h"
#include "game/app/PointerListener.h"
#include "game/events/ClaimWindow.h"
#include "game/events/PrizeList.h"
#include "game/events/collect/snowman/SnowmanManager.h"

#include <fmt/format.h>

namespace {

class SnowmanActivityWindow : public ClaimWindow {
    PARTS(Object, mSnowman); // a part for each stage
    PART(Text, mTextProgress);
    PART(Image, mProgressFG);
    PART(Label, mText_2);
    PART(Object, mBox);
    PART(Object, mBlock);
    PART(Object, mDetailObj);
    PART(PrizeList, mPrizes);

    SnowmanManager& mManager = SnowmanManager::GetInstance();

    void OnCreated() override {
        ClaimWindow::OnCreated();
        OnClick(mBox, {this, [this] { ShowDetail(true); }});
        OnClick(mBlock, {this, [this] { ShowDetail(false); }});
    }

    void OnShown() override {
        mManager.AddPopCount();
        ClaimWindow::OnShown();
    }

    void Refresh() override {
        ShowDetail(false);
        const int stage = mManager.GetStage(), target = mManager.GetStageTarget();
        const bool isFinished = stage >= SnowmanManager::StageCount;
        const int progress = isFinished ? target : mManager.GetProgress();
        for (std::size_t i = 0; i < mSnowman.size(); ++i) mSnowman[i]->SetActive(int(i) < stage);
        mTextProgress->text = fmt::format("{}/{}", progress, target);
        mProgressFG->fill = std::min(float(progress) / float(target), 1.0f);
        mBox->SetActive(!isFinished);
        mText_2->Show(isFinished ? "{Congratulations}" : "{SnowManDesc_2}", "55", std::to_string(target));
    }

    void ShowDetail(bool isShown) {
        mBlock->SetActive(isShown);
        mDetailObj->SetActive(isShown);
        if (!isShown) return;
        mPrizes->Show(SnowmanManager::GetStagePrize(mManager.GetStage()));
        mDetailObj->scale = {0.2f, 0.2f};
        ScaleTo(mDetailObj, 1, 0.2f, Ease::OutBack);
    }

    bool CanClaim() const override { return mManager.CanClaimStagePrize(); }

    Prize Claim() override { return mManager.ClaimStagePrize(); }
    bool StaysOpen() const override { return true; }
};

const ComponentType<SnowmanActivityWindow> type("SnowmanActivityWindow");

} // namespace
