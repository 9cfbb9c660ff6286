// The tree as high as it is, today's wins, and the water that they have earned.
#include "engine/Image.h"
#include "engine/Routine.h"
#include "engine/Tween.h"
#include "game/app/AudioManager.h"
#include "game/app/PanelHelper.h"
#include "game/app/PointerListener.h"
#include "game/events/ClaimWindow.h"
#include "game/events/collect/tree/PlantTreeManager.h"

#include <fmt/format.h>

namespace {

class PlantTreeWindow : public ClaimWindow {
    PARTS(Object, mProgressElementList); // today's wins
    PART(Image, mTree);
    PART(Label, mText_1);
    PART(Text, mTextGold);
    PART(Object, mWateringCan);
    PART(Object, mWater);
    PART(Object, mBlock); // until the tree has grown
    PART(Object, mButtonDetail);

    PlantTreeManager& mManager = PlantTreeManager::GetInstance();

    void OnCreated() override {
        ClaimWindow::OnCreated();
        OnClick(mButtonDetail, {this, [] { PanelHelper::Open("PlantTreeDetailWindow"); }});
    }

    void Refresh() override {
        for (std::size_t i = 0; i < mProgressElementList.size(); ++i)
            mProgressElementList[i]->SetActive(int(i) < mManager.GetLevelProgress());
        mTree->picture = GetTreePicture();
        mTextGold->text = std::to_string(mManager.GetPrizeCoins());
        mText_1->Show(CanClaim()                ? "{YouDoIt}"
                      : mManager.IsPrizeTaken() ? "{TreeSuccessText}"
                      : mManager.IsWatered()    ? "{WaterTomorrow}"
                                                : "{Win5ToWater}");
        mWateringCan->SetActive(!mManager.IsWatered());
        mWater->SetActive(false);
        mBlock->SetActive(mManager.CanWater());
        if (mManager.CanWater()) Water();
    }

    std::string GetTreePicture() const {
        static constexpr int steps[] = {1, 2, 4, 7, 10, 14}; // from which on it looks taller
        int look = 1;
        for (const int step : steps) look += mManager.GetTreeProgress() >= step;
        return fmt::format("grown_tree_{}", look);
    }

    Routine Water() {
        co_await Seconds(0.4f);
        const Vec2 rest = mWateringCan->position;
        Sequence(mWateringCan)
            .Append(MoveTo(mWateringCan, rest + Vec2{-90, 90}, 0.2f))
            .Append(RotateTo(mWateringCan, 40, 0.2f));
        co_await Seconds(0.4f);
        mWater->SetActive(true);
        AudioManager::PlaySound("sound_watering");
        co_await Seconds(1);
        mWater->SetActive(false);
        mWateringCan->SetActive(false);
        mWateringCan->position = rest;
        mWateringCan->rotation = 0;
        mManager.Water();
        AudioManager::PlaySound("qv_sound_create");
        mTree->picture = GetTreePicture();
        mTree->GetObject().scale = {0.8f, 0.8f};
        ScaleTo(&mTree->GetObject(), 1, 0.5f, Ease::OutBack);
        co_await Seconds(0.5f);
        Refresh();
        ShowButtons();
    }

    bool CanClaim() const override { return mManager.CanClaimPrize(); }
    Prize Claim() override { return {.Coins = mManager.ClaimPrize()}; }
};

const ComponentType<PlantTreeWindow> type("PlantTreeWindow");

} // namespace
