#include "game/events/PrizeChest.h"

#include "game/app/sound/AudioManager.h"

#include <fmt/format.h>

COMPONENT(PrizeChest);

void PrizeChest::ShowChest(bool isOpen) {
    const bool isLarge = GetObject().GetSize().x > 112;
    mChest->picture = fmt::format("chest_{}{}{}", *mKind, isOpen ? "_open" : "", isLarge ? "_big" : "");
}

void PrizeChest::Show(bool isOpened, bool isDue) {
    ShowChest(isOpened);
    const bool isInviting = isDue && !isOpened;
    mGlow->SetActive(isInviting);
    mSparks->SetActive(false);
    mMotion->Clear();
    if (isInviting) mMotion->Play("hop");
}

void PrizeChest::Open() {
    Show(true, false);
    mSparks->SetActive(true);
    mMotion->Play("open");
    AudioManager::PlaySound("sound_chest_open");
}
