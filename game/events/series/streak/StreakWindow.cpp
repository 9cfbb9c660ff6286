// Shows a day's streak of five wins: a pumpkin lights up for each, and the chest waits behind the last one.
#include "game/app/widgets/PointerListener.h"
#include "game/events/ClaimWindow.h"
#include "game/events/PrizeChest.h"
#include "game/events/PrizeDetail.h"
#include "game/events/series/streak/StreakManager.h"

namespace {

class StreakWindow : public ClaimWindow {
    PARTS(Object, mLightingList); // a pumpkin each
    PART(PrizeChest, mBox);
    PART(Object, mHasGet);
    PART(PrizeDetail, mPrizeDetail);
    PART(Object, mText_1);
    PART(Object, mTextYouDoIt);

    VALUE(std::string, mManager, "SeriesPushLvManager");

    StreakManager& Manager() const { return *FindEvent<StreakManager>(*mManager); }

    void OnCreated() override {
        ClaimWindow::OnCreated();
        OnClick(&mBox->GetObject(),
                {this, [this] { mPrizeDetail->ShowDetail(StreakManager::StreakPrize, mBox->GetObject()); }});
    }

    void Refresh() override {
        const int wins = Manager().GetProgress();
        const bool isDone = wins >= StreakManager::Target, isPaid = Manager().GetPrizeCount() != 0;
        for (int win = 0; win < int(mLightingList.size()); ++win)
            mLightingList[std::size_t(win)]->SetActive(win < wins);
        mBox->Show(isPaid, CanClaim());
        mHasGet->SetActive(isPaid);
        mTextYouDoIt->SetActive(isDone);
        mText_1->SetActive(!isDone);
    }

    bool CanClaim() const override { return Manager().HasPrizeWaiting(); }
    Prize Claim() override { return Manager().ClaimPrize(); }
};

COMPONENT(StreakWindow);

} // namespace
