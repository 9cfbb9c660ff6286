#include "game/board/elements/CompassElement.h"

#include <cmath>

COMPONENT(CompassElement);

void CompassElement::ShowData() {
    ItemElement::ShowData();
    if (!mCompassPointer || mData->mDir == EDir::none) return;
    // The picture points left. Up, right and down follow clockwise.
    const float toGo = std::fmod(mCompassPointer->rotation + 90 * float(int(mData->mDir) % 4) + 720, 360.0f);
    if (toGo > 0) RotateTo(mCompassPointer, mCompassPointer->rotation - toGo, 0.2f);
}
