// The window in which the presents of a series drop in, and a tap opens one. What is in it was given to the player
// before he sees it.
#include "engine/base/Curves.h"
#include "engine/picture/Animator.h"
#include "engine/picture/Image.h"
#include "engine/scene/Part.h"
#include "engine/scene/Routine.h"
#include "engine/scene/Tween.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/sound/AudioManager.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/BaseWindow.h"
#include "game/events/series/levels/SeriesLevels.h"
#include "game/shop/packs/PrizeList.h"
#include "game/shop/rewards/MultiItemGetElement.h"
#include "game/shop/rewards/ShowRewards.h"

namespace {

class PresentWindow : public BaseWindow {
protected:
    PART(Object, mUI);
    PART(Image, mBG);
    PART(Object, mText_1); // "tap to open"
    PARTS(Animator, mEggObjectList);
    VALUE(std::string, mManager, "MotherDayCopyManager");
    VALUE(std::string, mMilestone, ""); // sent when one is opened

    void OnCreated() override {
        for (Animator* present : mEggObjectList)
            OnClick(&present->GetObject(), {this, [this, present] { Open(*present); }});
    }

    void OnShown() override {
        TakeTaps(false);
        mUI->SetActive(true);
        mText_1->SetActive(false);
        for (Animator* present : mEggObjectList) present->GetObject().SetActive(false);
        mBG->color = {0, 0, 0, 0};
        FadeTo(mBG, 0.8f, 0.3f);
        Appear();
    }

    Routine Appear() {
        co_await NextTick;
        for (Animator* const present : mEggObjectList) {
            present->GetObject().SetActive(true);
            present->speed = 1;
            present->Clear();
            present->Play("Appear");
            present->Queue("wait");
        }
        co_await Seconds(0.2f);
        AudioManager::PlaySound("qv_sound_boxDropDown");
        mText_1->SetActive(true);
        mText_1->scale = {0.2f, 0.2f};
        ScaleTo(mText_1, 1, 0.2f, Ease::OutBack);
        TakeTaps(true);
    }

    void TakeTaps(bool areTaken) {
        for (Animator* present : mEggObjectList) present->GetObject().catchesTaps = areTaken;
    }

    virtual void Open(Animator&) {
        TakeTaps(false);
        if (!mMilestone->empty()) NativeBridge::SetAdjustEvent(*mMilestone);
        mText_1->SetActive(false);
    }

    std::vector<RewardItem> Claim(LifeTime unit) {
        AudioManager::PlaySound("qv_sound_create");
        return ListPrize(FindEvent<SeriesLevels>(*mManager)->ClaimPrize(), unit);
    }

    void Leave() {
        mUI->SetActive(false);
        FadeTo(mBG, 0, 0.3f).Then({this, [this] {
                                       GetObject().SetActive(false);
                                       std::exchange(mOnClosed, {})();
                                   }});
    }
};

// A single box that holds everything.
class SeriesPrizeWindow : public PresentWindow {
    void Open(Animator& present) override {
        PresentWindow::Open(present);
        present.GetObject().SetActive(false);
        const std::vector<RewardItem> prize = Claim(LifeTime::largestUnit);
        const Callback<> leave{this, &SeriesPrizeWindow::Leave};
        if (prize.empty()) leave();
        else ShowRewards(prize, leave);
    }
};

// Several eggs, of which a hammer cracks one: its prize flies out.
class SeriesEggWindow : public PresentWindow {
    PARTS(MultiItemGetElement, mElementList);
    PART(Object, mButtonClaim);

    void OnCreated() override {
        PresentWindow::OnCreated();
        OnClick(mButtonClaim, {this, &SeriesEggWindow::Leave});
    }

    void OnShown() override {
        PresentWindow::OnShown();
        mButtonClaim->SetActive(false);
        for (MultiItemGetElement* thing : mElementList) thing->GetObject().SetActive(false);
    }

    void Open(Animator& egg) override {
        for (Animator* other : mEggObjectList) other->Clear(); // they no longer invite the player
        egg.speed = 0.5f / 0.3f;                               // its shell flies off when the prize comes
        PresentWindow::Open(egg);
        egg.Play("Open");
        ShowPrize(egg.GetObject().position + Vec2{0, 130});
    }

    Routine ShowPrize(Vec2 from) {
        co_await Seconds(0.3f);
        const std::vector<RewardItem> prize = Claim(LifeTime::minutes);
        for (std::size_t i = 0; i < std::min(prize.size(), mElementList.size()); ++i)
            FlyOut(*mElementList[i], prize[i], from, GetPlace(int(i), int(prize.size())));
        co_await Seconds(0.4f);
        mButtonClaim->SetActive(true);
    }

    // The prizes lie above the eggs, in two rows when there are more than four.
    static Vec2 GetPlace(int thing, int count) {
        const int columns = PrizeList::GetColumns(count), row = thing / columns;
        const int inRow = std::min(columns, count - row * columns);
        const float height = count > columns ? 380 - 160 * float(row) : 220;
        return {160 * (float(thing % columns) - float(inRow - 1) / 2), height};
    }

    static void FlyOut(MultiItemGetElement& thing, const RewardItem& prize, Vec2 from, Vec2 place) {
        Object* const shown = &thing.GetObject();
        shown->SetActive(true);
        shown->position = from;
        thing.SetData(prize, 0);
        ::Animate(shown->GetWorld(), shown, 0.25f, Ease::Linear, [=](float part) {
            shown->position = BezierCurve::GetQuadraticPoint(part, from, from + Vec2{0, 570}, place);
        });
    }
};

COMPONENT(SeriesPrizeWindow);
COMPONENT(SeriesEggWindow);

} // namespace
