#include "game/map/level/MapCloud.h"

#include "engine/scene/Template.h"
#include "engine/scene/World.h"

#include <cmath>

COMPONENT(MapCloud);

void MapCloud::OnStarted() {
    for (ScrollView* map : GetObject().GetParent()->GetAll<ScrollView>()) mMap = map;
    mStart = GetObject().GetAnchoredPosition();
}

static float Wrap(float value, float range) { return value - range * std::floor(value / range + 0.5f); }

void MapCloud::OnAnimate() {
    const float height = GetObject().GetParent()->GetSize().y + GetObject().GetSize().y + 200;
    const float scrolled = mMap ? mMap->GetContent()->GetAnchoredPosition().y * (1 + mHeight) : 0;
    mTime += TickSeconds;
    GetObject().SetAnchoredPosition(
        {mStart.x + mSway * std::sin(mTime * 0.3f + mStart.y), Wrap(mStart.y + scrolled, height)});
}
