// The stars of a won level fall into their places, one after the other.
#pragma once

#include "engine/Part.h"
#include "engine/Routine.h"

#include <vector>

class VictoryStars : public Component {
public:
    Routine Play(int stars);

private:
    PARTS(Object, mStarList); // each has a child called "effect"

    void OnCreated() override;
    void OnHidden() override;
    Routine PlayStar(int star);

    std::vector<Vec2> mPlaces;
};
