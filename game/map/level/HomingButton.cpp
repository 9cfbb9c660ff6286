#include "game/map/level/HomingButton.h"

#include "engine/scene/Tween.h"

COMPONENT(HomingButton);

void HomingButton::SetShown(bool isShown) {
    if (isShown == GetObject().IsActive()) return;
    GetObject().SetActive(isShown);
    if (!isShown) return;
    mImage->scale = {0.2f, 0.2f};
    ScaleTo(mImage, 1, 0.2f, Ease::OutBack);
}
