// Shows the chests along the way, and how far the player has come.
#include "engine/picture/Image.h"
#include "game/app/widgets/PointerListener.h"
#include "game/events/ClaimWindow.h"
#include "game/events/PrizeChest.h"
#include "game/events/PrizeDetail.h"
#include "game/events/series/path/LevelPath.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>

namespace {

class LevelPathWindow : public ClaimWindow {
    PARTS(PrizeChest, mPrizeObj_List);
    PARTS(Object, mHasGetSign_List);
    PARTS(Label, mTextStepList);
    PARTS(Image, mWayList); // to each chest, filled as far as the player has come
    PART(Object, mStart);
    PART(Object, mFlag); // stands where the player is
    PART(PrizeDetail, mPrizeDetail);
    VALUE(std::string, mManager, "MotherDayPushLvManager"); // it has the most steps
    VALUE(int, mVideoKind, int(VideoRewardKind::eventCoins));
    VALUE(bool, mSaysLevel, false);   // before each number
    VALUE(bool, mKeepsChests, false); // those that are claimed stay, open

    LevelPath& Manager() const { return *FindEvent<LevelPath>(*mManager); }

    void OnCreated() override {
        ClaimWindow::OnCreated();
        for (std::size_t i = 0; i < mPrizeObj_List.size(); ++i) {
            Object& chest = mPrizeObj_List[i]->GetObject();
            OnClick(&chest, {this, [this, i, &chest] { mPrizeDetail->ShowDetail(Manager().GetPrize(int(i)), chest); }});
        }
    }

    void Refresh() override {
        for (std::size_t i = 0; i < mPrizeObj_List.size(); ++i) ShowStep(i);
        ShowProgress(Manager().GetProgress());
    }

    void ShowStep(std::size_t i) {
        const LevelPath& path = Manager();
        const int step = int(i);
        const bool isClaimed = step < path.GetPrizeCount();
        mPrizeObj_List[i]->GetObject().SetActive(!isClaimed || *mKeepsChests);
        mPrizeObj_List[i]->Show(isClaimed, path.CanClaimStep(step));
        mHasGetSign_List[i]->SetActive(isClaimed);
        mTextStepList[i]->Show(fmt::format("{}{}", *mSaysLevel ? "{Level} " : "", path.GetTarget(step)));
    }

    void ShowProgress(float steps) {
        for (std::size_t i = 0; i < mWayList.size(); ++i) mWayList[i]->fill = std::clamp(steps - float(i), 0.0f, 1.0f);
        const auto place = [&](int step) {
            return step == 0 ? mStart->position
                             : mPrizeObj_List[std::size_t(step - 1)]->GetObject().GetParent()->position;
        };
        const int last = int(mPrizeObj_List.size()), before = std::min(int(steps), last);
        const int nearest = std::clamp(int(std::round(steps)), 1, last);
        const float part = steps - float(before), toChest = std::abs(steps - float(nearest));
        const float lid = mPrizeObj_List[std::size_t(nearest - 1)]->GetObject().GetSize().y * 0.2f;
        mFlag->position = place(before) + (place(std::min(before + 1, last)) - place(before)) * part;
        mFlag->position.y += lid * std::clamp(1.5f - toChest * 6, 0.0f, 1.0f); // onto a chest
    }

    bool CanClaim() const override { return Manager().CanClaimPrize(); }
    Prize Claim() override { return Manager().ClaimPrize(); }
    VideoRewardKind GetVideoKind() const override { return VideoRewardKind(*mVideoKind); }
    float GetPatience(std::size_t things) const override { return 2 + RewardCells::Interval * float(things); }
    LifeTime GetLifeTimeUnit() const override { return LifeTime::largestUnit; }
};

COMPONENT(LevelPathWindow);

} // namespace
