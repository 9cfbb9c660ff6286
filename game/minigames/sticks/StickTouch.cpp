#include "game/minigames/sticks/StickTouch.h"

#include "game/minigames/physics/Collider.h"

#include <algorithm>

static constexpr float shortestSwipe = 7, fingerRadius = 0.2f;

bool StickTouch::OnPointer(const PointerEvent& event) {
    const Vec2 point = mSpace->GetObject().FromCanvas(event.position);
    switch (event.kind) {
        case PointerKind::Press: {
            mPressScreenPos = event.position;
            const std::vector<Collider*> found = mSpace->FindAround(point, fingerRadius);
            const auto stick = std::ranges::find(found, PhysicsLayer::Stick, &Collider::GetLayer);
            OnPress(stick == found.end() ? nullptr : *stick, point);
            return true;
        }
        case PointerKind::Release: {
            const Vec2 swipe = event.position - mPressScreenPos;
            OnRelease(swipe.Length() >= shortestSwipe ? swipe : Vec2{});
            return true;
        }
        case PointerKind::BeginDrag:
        case PointerKind::Drag: OnDrag(point); return true;
        default: return false;
    }
}
