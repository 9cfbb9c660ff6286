// A cloud high above the map: it drifts, and slides faster than the ground when the player scrolls.
#pragma once

#include "engine/Part.h"
#include "engine/ScrollView.h"

class MapCloud : public Component {
    VALUE(float, mHeight, 0.25f); // how much faster it slides
    VALUE(float, mSpeed, 8);      // units a second, to the left

    void OnStarted() override;
    void OnAnimate() override;

    Ref<ScrollView> mMap;
    Vec2 mStart;
    float mDrift = 0;
};
