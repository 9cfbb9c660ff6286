// How it looks and moves.
#include "game/events/PrizeChest.h"

#include "game/app/AudioManager.h"

#include <fmt/format.h>

static const ComponentType<PrizeChest> type("PrizeChest");

void PrizeChest::ShowChest(bool isOpen) {
    const bool isLarge = GetObject().GetSize().x > 112;
    mChest->picture = fmt::format("chest_{}{}{}", *mKind, isOpen ? "_open" : "", isLarge ? "_big" : "");
}

void PrizeChest::Show(State state) {
    ShowChest(state == State::Opened);
    mGlow->SetActive(state == State::Due);
    mSparks->SetActive(false);
    mMotion->Clear();
    if (state == State::Due) mMotion->Play("hop");
}

void PrizeChest::Open() {
    Show(State::Opened);
    mSparks->SetActive(true);
    mMotion->Play("open");
    AudioManager::PlaySound("sound_chest_open");
}
