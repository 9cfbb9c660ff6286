#include "game/daily/wheels/Wheel.h"

#include "engine/scene/Tween.h"
#include "engine/scene/World.h"
#include "game/app/player/Lots.h"
#include "game/app/sound/AudioManager.h"

COMPONENT(Wheel);

void Wheel::SetSlots(const std::vector<RewardItem>& rewards, const char* times) {
    for (std::size_t i = 0; i < mIconList.size() && i < rewards.size(); ++i) {
        mIconList[i]->picture = rewards[i].IconName;
        const bool isThing =
            rewards[i].PrizeType != PrizeType::gold && rewards[i].PrizeType != PrizeType::live_Infinite;
        mTextNumList[i]->text = (isThing ? times : "") + rewards[i].CountText;
    }
}

void Wheel::Spin(int slot, Callback<> finished) {
    mFinished = std::move(finished);
    mMotion.Start(slot, GetLots().Range(600.f, 800.f));
}

void Wheel::OnUpdate() {
    if (!mMotion.IsTurning()) return;
    const bool stops = mMotion.Advance(TickSeconds);
    Show();
    if (stops) std::exchange(mFinished, {})();
}

void Wheel::Show() {
    mTable->rotation = -mMotion.GetAngle();
    const int slot = int(mMotion.GetAngle() / SpinMotion::SlotAngle + 0.5f);
    if (std::exchange(mSlotAtPointer, slot) == slot) return;
    AudioManager::PlaySound("qv_sound_wheel_tick");
    KillTweens(mPointer);
    mPointer->rotation = -16;
    RotateTo(mPointer, 0, 0.15f, Ease::OutSine);
}

void Wheel::Stop() {
    if (!mMotion.IsTurning()) return;
    mMotion.Finish();
    mTable->rotation = -mMotion.GetAngle();
    std::exchange(mFinished, {})();
}

void BounceIn(Object* button) {
    button->SetActive(true);
    Sequence bounce(button);
    for (const float size : {1.1f, 0.9f, 1.05f, 0.98f, 1.f}) bounce.Append(ScaleTo(button, size, 0.1f, Ease::OutSine));
}
