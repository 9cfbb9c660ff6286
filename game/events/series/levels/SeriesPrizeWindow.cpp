// The chest of a series: it drops in, and a tap opens it.
#include "engine/Animator.h"
#include "engine/Image.h"
#include "engine/Part.h"
#include "engine/Routine.h"
#include "engine/Tween.h"
#include "game/app/AudioManager.h"
#include "game/app/BaseWindow.h"
#include "game/app/PointerListener.h"
#include "game/app/ShowRewards.h"
#include "game/events/series/levels/SeriesLevels.h"

namespace {

class SeriesPrizeWindow : public BaseWindow {
    PART(Object, mUI);
    PART(Image, mBG);
    PART(Animator, mButtonOpen);
    VALUE(std::string, mManager, "MotherDayCopyManager");

    void OnCreated() override {
        OnClick(&mButtonOpen->GetObject(), {this, [this] {
                                                if (std::exchange(mTakesTap, false)) Open();
                                            }});
    }

    void OnShown() override {
        mUI->SetActive(true);
        mBG->color = {0, 0, 0, 0};
        FadeTo(mBG, 0.8f, 0.3f);
        Appear();
    }

    Routine Appear() {
        mButtonOpen->Clear();
        mButtonOpen->Play("drop");
        co_await Seconds(0.2f);
        AudioManager::PlaySound("qv_sound_boxDropDown");
        co_await Seconds(0.2f);
        mTakesTap = true;
    }

    Routine Open() {
        mButtonOpen->Play("open");
        AudioManager::PlaySound("qv_sound_create");
        const std::vector<RewardItem> lines =
            ListPrize(FindEvent<SeriesLevels>(*mManager)->ClaimPrize(), LifeTime::largestUnit);
        co_await Seconds(0.3f);
        const Callback<> closed = std::exchange(mOnClosed, {});
        GetObject().SetActive(false);
        if (lines.empty()) closed();
        else ShowRewards(lines, closed);
    }

    bool mTakesTap = false;
};

const ComponentType<SeriesPrizeWindow> type("SeriesPrizeWindow");

} // namespace
