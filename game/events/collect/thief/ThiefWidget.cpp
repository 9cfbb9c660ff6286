#include "game/events/collect/thief/ThiefWidget.h"

#include "engine/scene/World.h"

COMPONENT(ThiefWidget);

static constexpr float speed = 200; // units a second

void ThiefWidget::RunAlong(const std::vector<Vec2>& points, Callback<> arrived) {
    mPoints = points;
    mNext = 0;
    mArrived = std::move(arrived);
    FaceNextPoint();
    CallLater(0.5f, {this, [this] {
                         mIsRunning = true;
                         mThiefObj->Clear();
                         mThiefObj->Play("run");
                     }});
}

void ThiefWidget::OnUpdate() {
    if (!mIsRunning) return;
    Object& thief = GetObject();
    const Vec2 way = mPoints[mNext] - thief.GetAnchoredPosition();
    const float step = speed * TickSeconds, length = way.Length();
    if (length > step) return thief.SetAnchoredPosition(thief.GetAnchoredPosition() + way * (step / length));
    thief.SetAnchoredPosition(mPoints[mNext]);
    if (++mNext < mPoints.size()) return FaceNextPoint();
    mIsRunning = false;
    mThiefObj->Clear();
    mThiefObj->Play("idle");
    std::exchange(mArrived, {})();
}

void ThiefWidget::FaceNextPoint() {
    const bool isLeft = mPoints[mNext].x < GetObject().GetAnchoredPosition().x;
    mGroup->scale = {isLeft ? 1.0f : -1.0f, 1};
}
