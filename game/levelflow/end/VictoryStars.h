// Lets the stars of a won level fall into their places, one after the other.
#pragma once

#include "engine/scene/Part.h"
#include "engine/scene/Routine.h"

#include <vector>

class VictoryStars : public Component {
public:
    Callback<int> onLanded; // the first is 0

    Routine Play(int stars);
    Vec2 GetPlace(int star) const { return mStarList[std::size_t(star)]->ToCanvas(); }

private:
    PARTS(Object, mStarList); // with children called "effect", a flash, and "mask", a gleam

    void OnCreated() override;
    void OnHidden() override;
    Routine PlayStar(int star);

    std::vector<Vec2> mPlaces;
};
