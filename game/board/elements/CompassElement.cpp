#include "game/board/elements/CompassElement.h"

#include "engine/picture/Sprite.h"

#include <cmath>

COMPONENT(CompassElement);

void CompassElement::ShowData() {
    const bool isNew = GetLook() && GetLook()->picture.empty(); // then it points its way at once
    ItemElement::ShowData();
    if (!mCompassPointer || mData->mDir == EDir::none) return;
    // The picture points left. Up, right and down follow clockwise.
    float& rotation = mCompassPointer->rotation;
    rotation = std::fmod(rotation, 360.0f); // whole turns don't count
    const float toGo = std::fmod(rotation + 90 * float(int(mData->mDir) % 4) + 360, 360.0f);
    if (isNew) rotation -= toGo;
    else if (toGo > 0) RotateTo(mCompassPointer, rotation - toGo, 0.2f);
}
