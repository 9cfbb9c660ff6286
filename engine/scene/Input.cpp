// Who gets what the player does.
#include "engine/scene/Input.h"

#include "engine/scene/World.h"

#include <algorithm>
#include <utility>

// A finger trembles: only what goes further is a drag.
static constexpr float DragThreshold = 10;

void Input::Deliver(Object& root) {
    WatchSpot(root);
    for (const Report& report : std::exchange(mReports, {})) {
        if (report.kind == Report::Down) ++mFingerCount;
        if (report.kind == Report::Up) mFingerCount = std::max(0, mFingerCount - 1);
        if (report.finger != 0) continue;
        if (report.kind == Report::Scrolled) {
            mDelta = report.position;
            Offer(root.HitTest(mPosition), PointerKind::Scroll);
            continue;
        }
        mDelta = report.position - mPosition;
        mPosition = report.position;
        if (report.kind == Report::Down) DeliverPress(root);
        else if (report.kind == Report::Moved) DeliverMove();
        else DeliverRelease(root);
    }
    for (const KeyEvent& event : std::exchange(mKeys, {}))
        if (!mFocus || !mFocus->OnKey(event)) onKey(event);
}

void Input::SetFocus(Component* component) {
    const Ref<Component> before = std::exchange(mFocus, component);
    if (before && before != component) before->OnKey({Key::Leave, ""});
}

// A pressed button shrinks, so that a finger on its edge lies beside it for that long.
void Input::WatchSpot(Object& root) {
    if (IsDown()) return;
    Object* const hit = root.HitTest(mSpot.position);
    if (hit == mSpot.hit) return;
    mSpot.hit = hit;
    mSpot.since = root.GetWorld().GetFrame() - 1; // it changed after the last look
}

void Input::DeliverPress(Object& root) {
    const std::int64_t now = root.GetWorld().GetFrame();
    mPressedAt = mPosition;
    mHit = root.HitTest(mPosition);
    mIsBlind = mHit && !IsMeant(*mHit);
    if (!IsOnSpot()) {
        ForgetSpot();
        mSpot.arrived = now;
    }
    mSpot.position = mPosition;
    mSpot.pressed = now;
    mSpot.hit = mHit;
    mPressed = mIsBlind ? nullptr : Offer(mHit, PointerKind::Press);
    if (mPressed) mLast = {mHit, now, now};
    if (mFocus != mPressed) SetFocus(nullptr);
    mDragged = nullptr;
    mIsDragging = false;
    mMayClick = !mIsBlind;
}

bool Input::IsOnSpot() const {
    static constexpr float fingertip = 60;
    return (mPosition - mSpot.position).Length() < fingertip;
}

// In frames: until something has caught the eye, until it has been understood, and until nobody can still overlook it.
static const std::int64_t glance = World::ToTicks(0.3f), look = World::ToTicks(0.7f), stare = World::ToTicks(2);

// Nobody means what he can't have seen yet.
bool Input::IsMeant(const Object& hit) const {
    const std::int64_t now = hit.GetWorld().GetFrame(), shown = hit.GetShownSince();
    const bool costs = hit.CostsSomething();
    const std::int64_t news = costs ? std::max(hit.GetNewSince(), shown) : hit.GetNewSince();
    if (now - news < (!costs && IsExpected(news) ? glance : look)) return false;
    if (!IsOnSpot()) return !costs || now - mSpot.since >= glance;

    const std::int64_t changed = std::max({news, shown, !costs && &hit == mLast.hit ? 0 : mSpot.since});
    if (changed < std::max(mLast.begin, mSpot.arrived - glance)) return true; // it is what the finger has come for
    const std::int64_t pause = now - mSpot.pressed;
    if (pause >= look) return !costs || now - changed >= glance;
    return now - changed >= (costs || pause < glance ? stare : look);
}

// The last tap was made for it, and elsewhere; it may have waited until another window had closed. Or that tap has already
// hit something else that is as new.
bool Input::IsExpected(std::int64_t news) const {
    if (news < mLast.begin) return mLast.hit && mLast.hit->GetNewSince() >= news;
    return news <= mLast.end + glance && !IsOnSpot();
}

void Input::DeliverMove() {
    if (!mHit || mDelta == Vec2{}) return;
    if (!mIsDragging) {
        if ((mPosition - mPressedAt).Length() < DragThreshold) return;
        mIsDragging = true;
        if (mIsBlind) mPressed = Offer(mHit, PointerKind::Press);
        const Vec2 last = std::exchange(mDelta, mPosition - mPressedAt);
        mDragged = Offer(mHit, PointerKind::BeginDrag);
        mDelta = last;
        if (mDragged && (!mPressed || &mDragged->GetObject() != &mPressed->GetObject())) {
            mMayClick = false;
            ForgetSpot();
        }
    }
    Tell(mDragged, PointerKind::Drag);
}

// A pressed button may have shrunk away from a finger on its edge: it is let go first.
void Input::DeliverRelease(Object& root) {
    if (mPressed && !mIsBlind) mLast.end = root.GetWorld().GetFrame();
    Tell(mPressed, PointerKind::Release);
    const Ref<Object> released = root.HitTest(mPosition), clicked = mMayClick ? FindClicked(released) : nullptr;
    Tell(std::exchange(mDragged, nullptr), PointerKind::EndDrag);
    if (clicked) Offer(clicked, PointerKind::Click);
    if (!mIsBlind) Offer(released, PointerKind::Lift);
    mHit = nullptr;
    mPressed = nullptr;
    mMayClick = false;
}

// A finger may wander from a button's label to its edge.
Object* Input::FindClicked(Object* released) const {
    if (released == mHit) return released;
    for (Object* object = released; object && mPressed; object = object->GetParent())
        if (object == &mPressed->GetObject()) return object;
    return nullptr;
}

// Asks from the object upwards, and says who took it.
Component* Input::Offer(Object* hit, PointerKind kind) const {
    for (Ref<Object> object = hit; object && object->IsShown(); object = object->GetParent())
        for (std::size_t i = 0; object && i < object->GetComponents().size(); ++i) {
            const Ref<Component> component = object->GetComponents()[i].get();
            if (component->OnPointer({kind, mPosition, mDelta})) return component;
        }
    return nullptr;
}

void Input::Tell(Component* component, PointerKind kind) const {
    if (component) component->OnPointer({kind, mPosition, mDelta});
}
