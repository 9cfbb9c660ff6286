#include "game/board/elements/BubbleCannon_LR_Element.h"

#include "game/board/Outside.h"
#include "game/board/play/overlays/BubbleCannonWindow.h"

COMPONENT(BubbleCannon_LR_Element);

void BubbleCannon_LR_Element::Fire() {
    PlayHit();
    CallLater(0.2f, {this, &BubbleCannon_LR_Element::Shoot});
}

void BubbleCannon_LR_Element::Shoot() {
    const EDir side = mData->mItemType == EItemType::bubbleCannon_left ? EDir::left : EDir::right;
    for (int shot = 0; shot < mData->mShotCount; ++shot)
        BubbleCannonWindow::GetInstance().LaunchBubble(mData->GetLocalPosition(), side, shot);
    PlaySound("qv_sound_bubble_shot");
}
