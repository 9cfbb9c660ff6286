// A cloud high above the map, beside the road: it sways, and slides faster than the ground when the player scrolls.
#pragma once

#include "engine/layout/ScrollView.h"
#include "engine/scene/Part.h"

class MapCloud : public Component {
    VALUE(float, mHeight, 0.25f); // how much faster it slides
    VALUE(float, mSway, 24);      // how far to each side

    void OnStarted() override;
    void OnAnimate() override;

    Ref<ScrollView> mMap;
    Vec2 mStart; // from its edge
    float mTime = 0;
};
