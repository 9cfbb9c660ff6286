#include "game/board/elements/BoosterElement.h"

COMPONENT(BoosterElement);

void BoosterElement::ShowData() {
    ItemElement::ShowData();
    if (mGlow) mGlow->SetActive(mData->mGroupSize > 1);
}
