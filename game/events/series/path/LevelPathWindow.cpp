// The chests along the way, and how far the player has come.
#include "engine/Image.h"
#include "engine/Tween.h"
#include "game/app/PanelHelper.h"
#include "game/app/PointerListener.h"
#include "game/app/ProgressManager.h"
#include "game/events/ClaimWindow.h"
#include "game/events/PrizeList.h"
#include "game/events/series/path/LevelPath.h"

#include <fmt/format.h>

#include <algorithm>

namespace {

class LevelPathWindow : public ClaimWindow {
    PARTS(Image, mPrizeObj_List); // the chests; a claimed one is open
    PARTS(Label, mTextStepList);
    PART(Object, mFlag); // stands where the player is
    PART(Object, mBlock);
    PART(Object, mDetailObj);
    PART(PrizeList, mPrizes);
    VALUE(std::string, mManager, "EasterPushLvManager");
    VALUE(int, mVideoKind, int(VideoRewardKind::autoMax));

    LevelPath& Manager() const { return *FindEvent<LevelPath>(*mManager); }

    void OnCreated() override {
        ClaimWindow::OnCreated();
        for (std::size_t i = 0; i < mPrizeObj_List.size(); ++i)
            OnClick(&mPrizeObj_List[i]->GetObject(), {this, [this, i] { ShowDetail(int(i)); }});
        OnClick(mBlock, {this, [this] { ShowDetail(-1); }});
    }

    void Refresh() override {
        ShowDetail(-1);
        const LevelPath& path = Manager();
        for (int step = 0; step < int(mPrizeObj_List.size()); ++step) {
            Image& chest = *mPrizeObj_List[std::size_t(step)];
            const bool isClaimed = step < path.GetPrizeCount();
            chest.picture = isClaimed ? "chest_gold_open" : path.CanClaimStep(step) ? "chest_gold" : "chest_wood";
            mTextStepList[std::size_t(step)]->Show(fmt::format("{{Level}} {}", path.GetTarget(step)));
        }
        mFlag->position = GetFlagPosition();
    }

    // Between two chests as far as the player is between their levels.
    Vec2 GetFlagPosition() const {
        const LevelPath& path = Manager();
        const auto place = [&](int step) {
            return mPrizeObj_List[std::size_t(step)]->GetObject().GetParent()->position;
        };
        const int level = ProgressManager::GetInstance().mCurrentLevel, last = path.GetStepCount() - 1;
        int next = 0;
        while (next < last && level >= path.GetTarget(next)) ++next;
        const int from = next == 0 ? path.GetStartLevel() : path.GetTarget(next - 1);
        const float part =
            std::clamp(float(level - from) / float(std::max(path.GetTarget(next) - from, 1)), 0.0f, 1.0f);
        const Vec2 begin = next == 0 ? place(0) - Vec2{120, 58} : place(next - 1);
        return begin + (place(next) - begin) * part + Vec2{0, 34}; // on the lid
    }

    void ShowDetail(int step) {
        const bool isShown = step >= 0 && step < Manager().GetStepCount();
        mBlock->SetActive(isShown);
        mDetailObj->SetActive(isShown);
        if (!isShown) return;
        mPrizes->Show(Manager().GetPrize(step));
        mDetailObj->scale = {0.2f, 0.2f};
        ScaleTo(mDetailObj, 1, 0.2f, Ease::OutBack);
    }

    bool CanClaim() const override { return Manager().CanClaimPrize(); }
    Prize Claim() override { return Manager().ClaimPrize(); }
    VideoRewardKind GetVideoKind() const override { return VideoRewardKind(*mVideoKind); }
    LifeTime GetLifeTimeUnit() const override { return LifeTime::largestUnit; }
};

const ComponentType<LevelPathWindow> type("LevelPathWindow");

const Entry rewarded("MotherDayPushLvWindow.OnAdRewarded", [] {
    if (PanelHelper::IsShown("MotherDayPushLvWindow"))
        PanelHelper::GetInstance()->GetWindow("MotherDayPushLvWindow")->Get<ClaimWindow>()->OnAdRewarded();
});

} // namespace
