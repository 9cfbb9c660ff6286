// The board counts what touches.
#include "game/board/elements/BoosterElement.h"

static const ComponentType<BoosterElement> type("BoosterElement");

void BoosterElement::ShowData() {
    ItemElement::ShowData();
    if (mGlow) mGlow->SetActive(mData->mGroupSize > 1);
}
