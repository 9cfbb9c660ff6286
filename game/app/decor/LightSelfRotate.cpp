// <with:LightSelfRotate/> turns the rays of light below its object that are marked as mT.
#include "engine/scene/Part.h"

#include <cmath>

class LightSelfRotate : public Component {
    PART(Object, mT);

    void OnUpdate() override { mT->rotation = std::remainder(mT->rotation - 80 / 60.f, 360.f); }
};
COMPONENT(LightSelfRotate);
