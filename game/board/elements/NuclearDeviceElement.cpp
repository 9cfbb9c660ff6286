#include "game/board/elements/NuclearDeviceElement.h"

#include "game/board/GamePlay.h"
#include "game/board/play/effects/NuclearBlastEffect.h"
#include "game/board/records/ItemKinds.h"

COMPONENT(NuclearDeviceElement);

void NuclearDeviceElement::Refresh() {
    PartsElement::Refresh();
    if (mData && mData->mLevel <= 0) Blast();
}

Routine NuclearDeviceElement::Blast() {
    mHold.BeginEffect();
    co_await Seconds(1);
    if (mGroup) mGroup->SetActive(false);
    const Vec2 centre = mData->GetLocalPosition();
    GamePlay::GetInstance()->AddEffect<NuclearBlastEffect>("", centre).Play(mData->mX, mData->mY);
    co_await Seconds(1);
    mHold.EndEffect();
    DestroyAfter(2);
}

bool NuclearDeviceElement::HasPart(int part) const {
    return unsigned(part) < mData->mColorSlots.size() && mData->mColorSlots[std::size_t(part)] != EColorType::none;
}

// An emptied tube sinks into its bay.
void NuclearDeviceElement::ShowTube(Sprite& tube, int part) {
    constexpr float depth = -0.65f;
    tube.GetObject().SetActive(part < int(mData->mColorSlots.size()));
    if (HasPart(part)) {
        tube.picture = "test_tube_" + std::string(GetName(mData->mColorSlots[std::size_t(part)]));
        tube.GetObject().position.y = 0;
    } else if (tube.GetObject().position.y == 0) {
        MoveYTo(&tube.GetObject(), depth, 0.2f, Ease::OutSine);
    }
}

void NuclearDeviceElement::ShowData() {
    ItemElement::ShowData();
    for (int part = 0; part < int(mParts.size()); ++part) ShowTube(*mParts[std::size_t(part)], part);
    ShakeLooseParts();
    if (mData->mLevel > 0 || !mDoor || mDoor->IsActive()) return;
    mDoor->SetActive(true);
    mDoor->scale = {1, 0};
    ScaleTo(mDoor, 1, 0.5f, Ease::OutBounce);
}
