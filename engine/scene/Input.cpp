#include "engine/scene/Input.h"

#include "engine/scene/World.h"

#include <algorithm>
#include <utility>

// A finger trembles: only what goes further is a drag.
static constexpr float DragThreshold = 10;

void Input::Deliver(Object& root) {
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

void Input::DeliverPress(Object& root) {
    mPressedAt = mPosition;
    mHit = root.HitTest(mPosition);
    mIsBlind = mHit && !mAttention.IsMeant(*mHit, mPosition);
    mPressed = mIsBlind ? nullptr : Offer(mHit, PointerKind::Press);
    if (mPressed) mAttention.NoteHeard(mHit);
    if (mFocus != mPressed) SetFocus(nullptr);
    mDragged = nullptr;
    mIsDragging = false;
    mMayClick = !mIsBlind;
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
            ForgetTap();
        }
    }
    Tell(mDragged, PointerKind::Drag);
}

// The release comes before the hit test, since a pressed button may have shrunk away from a finger on its edge.
void Input::DeliverRelease(Object& root) {
    Tell(mPressed, PointerKind::Release);
    const Ref<Object> released = root.HitTest(mPosition), clicked = mMayClick ? FindClicked(released) : nullptr;
    Tell(std::exchange(mDragged, nullptr), PointerKind::EndDrag);
    if (clicked) Offer(clicked, PointerKind::Click);
    if (!mIsBlind) Offer(released, PointerKind::Lift);
    mHit = nullptr;
    mPressed = nullptr;
    mMayClick = false;
}

// The object that is clicked. The finger may have moved from a button's label to its edge, or back.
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
