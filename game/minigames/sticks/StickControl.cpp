#include "game/minigames/sticks/StickControl.h"

#include "game/app/sound/AudioManager.h"
#include "game/minigames/physics/PhysicsSpace.h"
#include "game/minigames/scene/SmallGameRunningManager.h"

#include <cmath>
#include <numbers>

COMPONENT(StickControl);

static constexpr float wayOut = 15, circleMargin = 0.2f; // units
static constexpr float actDuration = 1.2f;               // seconds

static Vec2 GetUnit(Vec2 way) { return way == Vec2{} ? way : way * (1 / way.Length()); }
static float Dot(Vec2 a, Vec2 b) { return a.x * b.x + a.y * b.y; }
static float GetDegrees(Vec2 way) { return std::atan2(way.y, way.x) * 180 / std::numbers::pi_v<float>; }

void StickControl::Read(Element& element) {
    m_eControl = element.Choice("m_eControl", {"SCT_MOVE", "SCT_ROTATE"}, m_eControl);
}

// The handle stands beyond the tip, on the side where the template has put it.
void StickControl::OnStarted() {
    mStartPos = GetObject().position;
    if (mRenderer->pivot != Vec2{0.5f, 0.5f}) return;
    const Transform picture = PhysicsSpace::GetTransform(*mRenderer), circle = PhysicsSpace::GetTransform(*mCircle);
    const Vec2 here = PhysicsSpace::GetPosition(GetObject()), up = GetUnit(circle.yAxis);
    const float side = Dot(up, circle.origin - here) >= 0 ? 1 : -1,
                halfLength = picture.xAxis.Length() * mRenderer->GetSize().x / 2;
    const Vec2 tip = here + up * (side * (halfLength + circleMargin));
    mCircle->position = PhysicsSpace::GetTransform(*mCircle->GetParent()).Inverse() * tip;
}

void StickControl::StartBreath() {
    mBreathTween.Kill();
    Object* const object = &GetObject();
    mBreathTween = Sequence(object).Append(ScaleTo(object, 1.02f, 0.5f)).Append(ScaleTo(object, 1, 0.5f)).Yoyo();
}

Vec2 StickControl::GetPointDir() const {
    return GetUnit(PhysicsSpace::GetPosition(*mCircle) - PhysicsSpace::GetPosition(GetObject()));
}

void StickControl::OnSwipe(Vec2 swipe) {
    if (mIsActing) return;
    mBreathTween.Kill();
    GetObject().scale = {1, 1};
    KillTweens(mLooks);
    mLooks->position = {};
    if (m_eControl == StickControlType::SCT_MOVE) SwipeMove(GetUnit(swipe));
    else SwipeRotate(GetUnit(swipe));
}

void StickControl::SwipeMove(Vec2 swipe) {
    const Vec2 way = GetPointDir();
    if (Dot(swipe, way) <= 0.1f || SmallGameRunningManager::IsBusy() > 0) return Shake();
    BeginAct();
    const auto leave = [this] {
        EndAct();
        GetObject().Destroy();
    };
    MoveTo(&GetObject(), mStartPos + way * wayOut, actDuration, Ease::Linear).Then({this, leave});
}

void StickControl::SwipeRotate(Vec2 swipe) {
    const Vec2 way = GetPointDir();
    const float across = Dot(swipe, way), side = std::remainder(GetDegrees(swipe) - GetDegrees(way), 360.f);
    if (std::abs(across) >= 0.5f || side * m_fByRotate >= 0 || SmallGameRunningManager::IsBusy() > 0) return Shake();
    BeginAct();
    mAngleBefore = GetObject().rotation;
    RotateTo(&GetObject(), mAngleBefore + m_fByRotate, actDuration, Ease::Linear).Then({this, &StickControl::EndAct});
    m_fByRotate = -m_fByRotate;
}

void StickControl::BeginAct() {
    mIsActing = true;
    AudioManager::PlaySound("sound_stick_slide");
    SmallGameRunningManager::AddBusy();
    KillTweens(&GetObject());
    GetObject().position = mStartPos;
}

void StickControl::EndAct() {
    mIsActing = false;
    SmallGameRunningManager::RemoveBusy();
}

void StickControl::ResetToStart() {
    KillTweens(&GetObject());
    GetObject().position = mStartPos;
    if (mIsActing && m_eControl == StickControlType::SCT_ROTATE) {
        GetObject().rotation = mAngleBefore;
        m_fByRotate = -m_fByRotate;
    }
    EndAct();
}

void StickControl::Shake() {
    AudioManager::PlaySound("sound_stick_shake");
    ShakePosition(mLooks, {0.1f, 0.1f}, 1);
}
