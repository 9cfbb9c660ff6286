// Shows a day's streak of five wins: a pumpkin lights up for each, and the chest waits behind the last one.
#include "engine/scene/Routine.h"
#include "engine/scene/Tween.h"
#include "game/app/sound/AudioManager.h"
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
        const bool isDone = Manager().GetProgress() >= StreakManager::Target, isPaid = Manager().GetPrizeCount() != 0;
        for (Object* light : mLightingList) light->SetActive(false);
        mBox->Show(isPaid, false);
        mHasGet->SetActive(isPaid);
        mTextYouDoIt->SetActive(isDone);
        mText_1->SetActive(!isDone);
        LightUp();
    }

    // The pumpkins light up one after the other, and then comes the chest.
    Routine LightUp() {
        co_await Seconds(0.3f);
        for (int win = 0; win < std::min(Manager().GetProgress(), StreakManager::Target); ++win) {
            Object* const light = mLightingList[std::size_t(win)];
            light->SetActive(true);
            light->scale = {0.6f, 0.6f};
            ScaleTo(light, 1, 0.25f, Ease::OutBack);
            AudioManager::PlaySound("sound_progress");
            co_await Seconds(0.12f);
        }
        if (CanClaim()) mBox->Show(false, true);
    }

    bool CanClaim() const override { return Manager().HasPrizeWaiting(); }
    Prize Claim() override { return Manager().ClaimPrize(); }
};

COMPONENT(StreakWindow);

} // namespace
