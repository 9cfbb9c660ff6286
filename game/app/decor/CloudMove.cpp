// <with:CloudMove mSpeed="12" mMin_X="-500" mMax_X="500"/> lets an object drift to the left, and in again from the right.
#include "engine/scene/Part.h"

class CloudMove : public Component {
    VALUE(float, mSpeed, 1); // units a second
    VALUE(float, mMin_X);
    VALUE(float, mMax_X);

    void OnUpdate() override {
        float& x = GetObject().position.x;
        x -= mSpeed / 60;
        if (x <= mMin_X) x = mMax_X;
    }
};
COMPONENT(CloudMove);
