// The window of the tree: how high it is, today's wins, and the water that they have earned.
#include "engine/picture/Animator.h"
#include "engine/picture/Image.h"
#include "engine/scene/Routine.h"
#include "engine/scene/Tween.h"
#include "game/app/sound/AudioManager.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/PanelHelper.h"
#include "game/events/ClaimWindow.h"
#include "game/events/collect/tree/PlantTreeManager.h"

#include <fmt/format.h>

namespace {

class PlantTreeWindow : public ClaimWindow {
    PARTS(Image, mProgressElementList); // today's wins
    PART(Object, mShine);               // when it has grown up
    PARTS(Animator, mTreeList);         // from a seed to the grown tree
    PART(Object, mGrowUpEffect);
    PART(Animator, mWateringCan);
    PART(Object, mWater);
    PART(Label, mText_1);
    PART(Text, mTextGold);
    PART(Object, mBlock); // until the tree has drunk
    PART(Object, mButtonDetail);

    PlantTreeManager& mManager = PlantTreeManager::GetInstance();

    void OnCreated() override {
        ClaimWindow::OnCreated();
        OnClick(mButtonDetail, {this, [] { PanelHelper::Open("PlantTreeDetailWindow"); }});
    }

    void OnShown() override {
        ClaimWindow::OnShown();
        mGrowUpEffect->SetActive(false);
        mWater->SetActive(false);
        mWateringCan->Clear();
        mBlock->SetActive(mManager.CanWater());
        if (mManager.CanWater()) Water();
    }

    void Refresh() override {
        for (std::size_t i = 0; i < mProgressElementList.size(); ++i)
            mProgressElementList[i]->picture = int(i) < mManager.GetLevelProgress() ? "water_drop" : "water_drop_empty";
        ShowTree();
        mShine->SetActive(CanClaim());
        mTextGold->text = std::to_string(mManager.GetPrizeCoins());
        mText_1->Show(CanClaim()                ? "{YouDoIt}"
                      : mManager.IsPrizeTaken() ? "{TreeSuccessText}"
                      : mManager.IsWatered()    ? "{WaterTomorrow}"
                                                : "{Win5ToWater}");
        mWateringCan->GetObject().SetActive(!mManager.IsWatered());
    }

    // Which picture of the tree to show, from 1 on.
    int GetTree() const {
        static constexpr int steps[] = {1, 2, 4, 7, 10, 14}; // from which on it looks taller
        int tree = 1;
        for (const int step : steps) tree += mManager.GetTreeProgress() >= step;
        return tree;
    }

    void ShowTree() {
        for (int i = 0; i < int(mTreeList.size()); ++i)
            mTreeList[std::size_t(i)]->GetObject().SetActive(i + 1 == GetTree());
    }

    Routine Water() {
        co_await Seconds(0.2f);
        mWateringCan->Play("pour");
        co_await Seconds(0.4f);
        mWater->SetActive(true);
        AudioManager::PlaySound("sound_watering");
        co_await Seconds(1);
        mWater->SetActive(false);
        co_await Seconds(0.6f);
        const int coins = mManager.GetPrizeCoins(), tree = GetTree();
        mManager.Water();
        if (GetTree() != tree || mManager.GetTreeProgress() == PlantTreeManager::TreeSteps) Grow();
        AudioManager::PlaySound("qv_sound_gold_collect");
        NumberTo(this, float(coins), float(mManager.GetPrizeCoins()), 0.5f,
                 [this](float shown) { mTextGold->text = std::to_string(int(shown)); });
        co_await Seconds(0.5f);
        mBlock->SetActive(false);
        Refresh();
        ShowButtons();
    }

    void Grow() {
        ShowTree();
        Animator* const tree = mTreeList[std::size_t(GetTree() - 1)];
        tree->Play(fmt::format("tree{}", GetTree()));
        tree->Queue(fmt::format("tree{}_idle", GetTree()));
        CallLater(0.3f, {this, [this] {
                             mGrowUpEffect->SetActive(true);
                             AudioManager::PlaySound("qv_sound_create");
                         }});
    }

    bool CanClaim() const override { return mManager.CanClaimPrize(); }
    Prize Claim() override { return {.Coins = mManager.ClaimPrize()}; }
};

COMPONENT(PlantTreeWindow);

} // namespace
