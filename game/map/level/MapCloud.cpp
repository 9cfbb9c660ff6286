// Where it is leaves the screen, it comes in again on the other side.
#include "game/map/level/MapCloud.h"

#include "engine/Template.h"

#include <cmath>

static const ComponentType<MapCloud> type("MapCloud");

void MapCloud::OnStarted() {
    for (ScrollView* map : GetObject().GetParent()->GetAll<ScrollView>()) mMap = map;
    mStart = GetObject().position;
}

static float Wrap(float value, float range) { return value - range * std::floor(value / range + 0.5f); }

void MapCloud::OnAnimate() {
    const Vec2 margin = GetObject().GetSize() + Vec2{0, 200}, range = GetObject().GetParent()->GetSize() + margin;
    const float scrolled = mMap ? mMap->GetContent()->GetAnchoredPosition().y * (1 + mHeight) : 0;
    mDrift -= mSpeed / 60;
    GetObject().position = {Wrap(mStart.x + mDrift, range.x), Wrap(mStart.y + scrolled, range.y)};
}
