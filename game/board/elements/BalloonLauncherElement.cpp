#include "game/board/elements/BalloonLauncherElement.h"

#include "game/board/Outside.h"
#include "game/board/play/overlays/BalloonLauncherWindow.h"

COMPONENT(BalloonLauncherElement);

void BalloonLauncherElement::Fire() {
    PlayHit();
    CallLater(0.1f, {this, &BalloonLauncherElement::Release});
}

void BalloonLauncherElement::Release() {
    const EDir side = mData->mItemType == EItemType::balloonLauncher_left ? EDir::left : EDir::right;
    BalloonLauncherWindow::GetInstance().LaunchBalloon(mData->GetLocalPosition(), side, 0);
    PlaySound("qv_sound_bubble_shot");
}
