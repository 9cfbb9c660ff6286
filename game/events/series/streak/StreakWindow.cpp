// A day's streak of five wins: a pumpkin lights up for each, and the chest waits behind the last one.
#include "engine/Tween.h"
#include "game/app/PointerListener.h"
#include "game/events/ClaimWindow.h"
#include "game/events/series/streak/StreakManager.h"

namespace {

class StreakWindow : public ClaimWindow {
    PARTS(Object, mLightingList); // a pumpkin each
    PART(Object, mBox);
    PART(Object, mHasGet);
    PART(Object, mBlock); // catches the tap that closes what is in the chest
    PART(Object, mDetailObj);
    PART(Object, mText_1);
    PART(Object, mTextYouDoIt);

    VALUE(std::string, mManager, "SeriesPushLvManager");

    StreakManager& Manager() const { return *FindEvent<StreakManager>(*mManager); }

    void OnCreated() override {
        ClaimWindow::OnCreated();
        OnClick(mBox, {this, [this] { ShowDetail(true); }});
        OnClick(mBlock, {this, [this] { ShowDetail(false); }});
    }

    void Refresh() override {
        ShowDetail(false);
        const int wins = Manager().GetProgress();
        for (std::size_t i = 0; i < mLightingList.size(); ++i) mLightingList[i]->SetActive(int(i) < wins);
        mHasGet->SetActive(Manager().GetPrizeCount() != 0);
        mTextYouDoIt->SetActive(wins >= StreakManager::Target);
        mText_1->SetActive(wins < StreakManager::Target);
    }

    void ShowDetail(bool isShown) {
        mBlock->SetActive(isShown);
        mDetailObj->SetActive(isShown);
        if (!isShown) return;
        mDetailObj->scale = {0, 0};
        ScaleTo(mDetailObj, {1, 1}, 0.2f, Ease::OutBack);
    }

    bool CanClaim() const override { return Manager().HasPrizeWaiting(); }
    Prize Claim() override { return Manager().ClaimPrize(); }
};

const ComponentType<StreakWindow> type("StreakWindow");

} // namespace
