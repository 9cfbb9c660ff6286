#include "game/events/PrizeChest.h"

#include <fmt/format.h>

COMPONENT(PrizeChest);

void PrizeChest::Show(bool isOpened, bool isDue) {
    const bool isLarge = GetObject().GetSize().x > 112, isInviting = isDue && !isOpened;
    mChest->picture = fmt::format("chest_{}{}{}", *mKind, isOpened ? "_open" : "", isLarge ? "_big" : "");
    mGlow->SetActive(isInviting);
    mMotion->Clear();
    if (isInviting) mMotion->Play("hop");
}
