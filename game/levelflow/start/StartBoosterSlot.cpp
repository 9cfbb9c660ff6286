#include "game/levelflow/start/StartBoosterSlot.h"

#include "game/app/CommonHelper.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/player/Prize.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/PanelHelper.h"
#include "game/levelflow/start/StartBoosters.h"
#include "game/shop/BuyPropWindow.h"

#include <fmt/format.h>

COMPONENT(StartBoosterSlot);

static int CountOwned(PrizeType booster) {
    const CloudCount* const count = FindCount(booster);
    return count ? int(*count) : 0;
}

void StartBoosterSlot::OnStarted() { OnClick(&GetObject(), {this, &StartBoosterSlot::OnTapped}); }

void StartBoosterSlot::Reset(PrizeType booster) {
    mBooster = booster;
    mIsSelected = false;
    mIcon->picture = CommonHelper::GetBoosterIconName(booster);
    Refresh();
}

void StartBoosterSlot::Refresh() {
    const bool isOpen = GetReachedLevel() >= StartBoostersLevel;
    const int owned = CountOwned(mBooster);
    GetObject().catchesTaps = isOpen;
    mLock->SetActive(!isOpen);
    mTextUnlock->Show(fmt::format("{{Level}} {}", StartBoostersLevel + 1));
    mIcon->GetObject().SetActive(isOpen);
    mBG->picture = !isOpen ? "slot_locked" : mIsSelected ? "slot_selected" : "slot";
    mTick->SetActive(isOpen && mIsSelected);
    mNumBG_Yellow->SetActive(isOpen && !mIsSelected && owned > 0);
    mNumBG_Red->SetActive(isOpen && !mIsSelected && owned <= 0);
    mTextNum->text = std::to_string(owned);
}

void StartBoosterSlot::OnTapped() {
    if (CountOwned(mBooster) > 0) return Toggle();
    PanelHelper::Open("BuyPropWindow", [this](Object& window) {
        // Whatever was bought is chosen at once.
        const Callback<PrizeType> bought{this, [this](PrizeType booster) {
                                             if (booster == mBooster) Toggle();
                                         }};
        window.Get<BuyPropWindow>()->SetProp(mBooster, bought);
    });
}

void StartBoosterSlot::Toggle() {
    mIsSelected = !mIsSelected;
    GetObject().Renew(); // a double tap chooses it, and doesn't leave it behind
    Refresh();
}
