// Nothing falls until its blast is under way.
#include "game/board/elements/NuclearDeviceElement.h"

#include "game/board/GamePlay.h"
#include "game/board/play/effects/NuclearBlastEffect.h"

static const ComponentType<NuclearDeviceElement> type("NuclearDeviceElement");

void NuclearDeviceElement::Refresh() {
    ItemElement::Refresh();
    if (mData && mData->mLevel <= 0 && !std::exchange(mIsGoingOff, true)) Blast();
}

Routine NuclearDeviceElement::Blast() {
    mHold.BeginEffect();
    co_await Seconds(1);
    const Vec2 centre = mData->GetLocalPosition();
    GamePlay::GetInstance()->AddEffect<NuclearBlastEffect>("", centre).Play(mData->mX, mData->mY);
    co_await Seconds(1);
    mHold.EndEffect();
    DestroyAfter(2);
}
