// What leaves the screen above comes in again below.
#include "game/map/level/MapCloud.h"

#include "engine/Template.h"
#include "engine/World.h"

#include <cmath>

COMPONENT(MapCloud);

void MapCloud::OnStarted() {
    for (ScrollView* map : GetObject().GetParent()->GetAll<ScrollView>()) mMap = map;
    mStart = GetObject().position;
}

static float Wrap(float value, float range) { return value - range * std::floor(value / range + 0.5f); }

void MapCloud::OnAnimate() {
    const float height = GetObject().GetParent()->GetSize().y + GetObject().GetSize().y + 200;
    const float scrolled = mMap ? mMap->GetContent()->GetAnchoredPosition().y * (1 + mHeight) : 0;
    mTime += TickSeconds;
    GetObject().position = mStart + Vec2{mSway * std::sin(mTime * 0.3f + mStart.y), 0};
    GetObject().position.y = Wrap(mStart.y + scrolled, height);
}
