#include "game/minigames/sticks/StickBase.h"

#include "game/app/sound/AudioManager.h"
#include "game/minigames/scene/SmallGameRunningManager.h"

#include <cmath>
#include <numbers>

void StickBase::Pulse() {
    mBreathTween.Kill();
    mBreathTween = Sequence(mGroup).Append(ScaleTo(mGroup, 1.02f, 0.5f)).Append(ScaleTo(mGroup, 1, 0.5f)).Yoyo();
}

bool StickBase::BeginRelease() {
    mBreathTween.Kill();
    mGroup->scale = {1, 1};
    return !mIsMoving;
}

void StickBase::Shake() {
    AudioManager::PlaySound("sound_stick_shake");
    KillTweens(mGroup);
    mGroup->position = mGroupStartPos;
    ShakePosition(mGroup, {0.1f, 0.1f}, 0.5f).Then({this, [this] { mGroup->position = mGroupStartPos; }});
}

void StickBase::BeginMove() {
    mIsMoving = true;
    AudioManager::PlaySound("sound_stick_slide");
    SmallGameRunningManager::AddBusy();
}

void StickBase::EndMove() {
    mIsMoving = false;
    SmallGameRunningManager::RemoveBusy();
}

Vec2 StickBase::GetDirection(Vec2 from, Vec2 to) {
    const float length = (to - from).Length();
    return length > 0 ? (to - from) * (1 / length) : Vec2{};
}

float StickBase::GetAngle(Vec2 swipe, Vec2 direction) {
    const float along = swipe.x * direction.x + swipe.y * direction.y,
                across = swipe.x * direction.y - swipe.y * direction.x;
    if (along == 0 && across == 0) return 0;
    return std::atan2(std::abs(across), along) * 180 / std::numbers::pi_v<float>;
}
