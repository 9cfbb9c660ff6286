// The window of the snowman. It shows him as far as he is, and how many snowballs his next piece takes. When he is
// finished, he jumps from here onto the map.
#include "engine/picture/Group.h"
#include "engine/scene/Tween.h"
#include "game/app/widgets/PointerListener.h"
#include "game/events/ClaimWindow.h"
#include "game/events/PrizeDetail.h"
#include "game/events/collect/snowman/SnowManWidget.h"
#include "game/events/collect/snowman/SnowmanFigure.h"
#include "game/events/collect/snowman/SnowmanJumpToMap.h"
#include "game/events/collect/snowman/SnowmanManager.h"

#include <fmt/format.h>

namespace {

// The taller he is, the lower he stands, so that he stays in the middle of the picture.
float GetGround(int stage) { return stage <= 1 ? -200 : stage == 2 ? -240 : -275; }

class SnowmanActivityWindow : public ClaimWindow {
    PART(SnowmanFigure, mSnowman);
    PART(Object, mDropSnowWidget);
    PART(Text, mTextProgress);
    PART(Image, mProgressFG);
    PART(Label, mText_2);
    PART(Object, mBox);
    PART(PrizeDetail, mDetail);

    SnowmanManager& mManager = SnowmanManager::GetInstance();
    bool mJumpPending = false; // the last prize is being claimed

    void OnCreated() override {
        ClaimWindow::OnCreated();
        OnClick(mBox,
                {this, [this] { mDetail->ShowDetail(SnowmanManager::GetStagePrize(mManager.GetStage()), *mBox); }});
    }

    void OnShown() override {
        mManager.AddPopCount();
        ClaimWindow::OnShown();
        CheckJumpToMap();
        mSnowman->GetObject().position = {0, GetGround(mManager.GetStage())};
        mSnowman->Show(mManager.GetStage());
    }

    void OnHidden() override {
        mJumpPending = false;
        for (Object* part : {&mSnowman->GetObject(), mBG.Get(), mUI.Get(), mDropSnowWidget.Get()})
            part->SetActive(true);
        mBG->Get<Group>()->alpha = 1;
    }

    void Close() override {
        if (mJumpPending) return JumpToMap();
        GetObject().SetActive(false);
        std::exchange(mOnClosed, {})(); // it may open this window again
    }

    void Refresh() override {
        const int target = mManager.GetStageTarget();
        const int progress = IsComplete() ? target : mManager.GetProgress();
        mTextProgress->text = fmt::format("{}/{}", progress, target);
        mProgressFG->fill = std::min(float(progress) / float(target), 1.0f);
        mBox->SetActive(!IsComplete());
        mText_2->Show(IsComplete() ? "{Congratulations}" : "{SnowManDesc_2}", "55", std::to_string(target));
    }

    bool CanClaim() const override { return mManager.CanClaimStagePrize(); }
    Prize Claim() override { return mManager.ClaimStagePrize(); }
    bool StaysOpen() const override { return true; }
    bool IsComplete() const override { return mManager.GetStage() >= SnowmanManager::StageCount; }

    void OnClaimShown() override {
        CheckJumpToMap();
        ClaimWindow::OnClaimShown();
        MoveYTo(&mSnowman->GetObject(), GetGround(mManager.GetStage()), 0.3f);
        mSnowman->Grow(mManager.GetStage());
    }

    // The map scrolls to his place behind this window, long before he jumps there.
    void CheckJumpToMap() {
        if (!CanClaim() || mManager.GetStage() != SnowmanManager::StageCount - 1) return;
        mJumpPending = true;
        scrollToSnowman();
    }

    void JumpToMap() {
        mUI->SetActive(false);
        mDropSnowWidget->SetActive(false);
        FadeTo(mBG->Get<Group>(), 0, 0.2f);
        if (SnowManWidget* const marker = SnowManWidget::GetInstance()) marker->Await();
        mSnowman->GetObject().Get<SnowmanJumpToMap>()->Jump({this, &SnowmanActivityWindow::FinishJump});
    }

    void FinishJump() {
        GetObject().SetActive(false);
        if (SnowManWidget* const marker = SnowManWidget::GetInstance()) marker->Land();
        std::exchange(mOnClosed, {})();
    }
};

COMPONENT(SnowmanActivityWindow);

} // namespace
