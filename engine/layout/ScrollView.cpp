#include "engine/layout/ScrollView.h"

#include "engine/scene/Object.h"
#include "engine/scene/Template.h"
#include "engine/scene/World.h"

#include <algorithm>
#include <cmath>
#include <utility>

COMPONENT(ScrollView);

static constexpr float FlingSlowing = 0.967f;      // what is left of the speed after a tick
static constexpr float WheelSlowing = 0.75f;       // the mouse already lies over what comes, and clicks
static constexpr float Spring = 220, Damping = 30; // brings the content back without swinging
static constexpr float Softness = 0.55f;           // how far the content follows a finger beyond its ends
static constexpr float TooFast = 150;              // nobody can aim at what glides like that

void ScrollView::Read(Element& element) {
    horizontal = element.Flag("horizontal", horizontal);
    vertical = element.Flag("vertical", vertical);
}

void ScrollView::OnCreated() { GetObject().catchesTaps = GetObject().clipsChildren = true; }

void ScrollView::OnStarted() {
    if (const Object* const content = GetContent()) mReported = content->position;
}

void ScrollView::OnHidden() {
    mIsDragged = false;
    velocity = {};
}

Object* ScrollView::GetContent() const {
    const auto& children = GetObject().GetChildren();
    return children.empty() ? nullptr : children.front().get();
}

// How far the content is from where it may rest, in one direction. Content that is smaller than the view rests at its
// begin, which is the high end if `beginsHigh`.
static float GetExcess(float low, float high, float viewLow, float viewHigh, bool beginsHigh) {
    const float atLow = low - viewLow, atHigh = high - viewHigh;
    if (high - low <= viewHigh - viewLow) return beginsHigh ? atHigh : atLow;
    return atLow > 0 ? atLow : std::min(atHigh, 0.f);
}

Vec2 ScrollView::GetExcess() const {
    const Object* const content = GetContent();
    if (!content) return {};
    const Rect view = GetObject().GetRect(), inner = content->GetRect();
    const Vec2 min = content->position + inner.min * content->scale,
               max = content->position + inner.max * content->scale;
    return {horizontal ? ::GetExcess(min.x, max.x, view.min.x, view.max.x, false) : 0,
            vertical ? ::GetExcess(min.y, max.y, view.min.y, view.max.y, true) : 0};
}

bool ScrollView::Takes(Vec2 direction) const {
    if (horizontal && vertical) return true;
    const bool isLevel = std::abs(direction.x) > std::abs(direction.y);
    return isLevel ? horizontal : vertical;
}

bool ScrollView::OnPointer(const PointerEvent& event) {
    switch (event.kind) {
        case PointerKind::BeginDrag:
            if (!GetContent() || !Takes(event.delta)) return false;
            mIsDragged = true;
            mMoved = velocity = {};
            mIsWheeled = false;
            return true;
        case PointerKind::Drag:
            if (mIsDragged)
                Drag(GetObject().FromCanvas(event.position) - GetObject().FromCanvas(event.position - event.delta));
            return true;
        case PointerKind::EndDrag: mIsDragged = false; return true;
        case PointerKind::Scroll: return Push(event.delta);
        default: return false;
    }
}

// Moves the content by the mouse's wheel, exactly as far as that was turned. The wheel also moves lists that only go
// sideways.
bool ScrollView::Push(Vec2 way) {
    if (!vertical && way.x == 0) way = {-way.y, 0};
    if (!GetContent() || !Takes(way)) return false;
    mIsWheeled = true;
    velocity += way * ((1 / WheelSlowing - 1) / TickSeconds);
    GetWorld().GetInput().ForgetTap();
    return true;
}

// The further it is beyond its end, the less the content follows.
void ScrollView::Drag(Vec2 delta) {
    Object* const content = GetContent();
    if (!content) return;
    const Vec2 excess = GetExcess(), size = GetObject().GetSize();
    const auto follow = [](float way, float beyond, float length) {
        if (way * beyond <= 0) return way;
        return way * Softness * std::max(0.f, 1 - std::abs(beyond) / (Softness * length));
    };
    const Vec2 way{horizontal ? follow(delta.x, excess.x, size.x) : 0,
                   vertical ? follow(delta.y, excess.y, size.y) : 0};
    content->position += way;
    mMoved += way;
}

void ScrollView::OnUpdate() {
    if (mIsDragged) {
        velocity = Lerp(velocity, std::exchange(mMoved, {}) * (1 / TickSeconds), 0.4f); // fingers don't move evenly
        return;
    }
    Input& input = GetWorld().GetInput();
    if (velocity != Vec2{} && input.IsDown() &&
        GetObject().GetRect().Contains(GetObject().FromCanvas(input.GetPosition()))) {
        velocity = {};
        input.ForgetTap();
        if (Object* const content = GetContent()) content->Renew(); // something else lies there than a moment ago
    }
    Glide();
    if (Object* const content = GetContent()) content->ignoresTaps = velocity.Length() > TooFast;
}

void ScrollView::Glide() {
    Object* const content = GetContent();
    const Vec2 excess = GetExcess();
    if (!content || (velocity == Vec2{} && excess == Vec2{})) return;
    const auto slow = [this](float& speed, float beyond) {
        if (beyond == 0) speed *= mIsWheeled ? WheelSlowing : FlingSlowing;
        else speed -= (beyond * Spring + speed * Damping) * TickSeconds;
        if (std::abs(speed) > 8 || std::abs(beyond) > 0.5f) return speed * TickSeconds;
        speed = 0;
        return -beyond;
    };
    content->position += {slow(velocity.x, excess.x), slow(velocity.y, excess.y)};
    if (!mIsWheeled || GetExcess() == Vec2{}) return;
    content->position -= GetExcess(); // no wheel gives way
    velocity = {};
}

void ScrollView::OnLateUpdate() {
    const Object* const content = GetContent();
    if (content && std::exchange(mReported, content->position) != content->position) onScrolled();
}
