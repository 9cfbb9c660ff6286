// The dog who follows his road to the rabbit.
#pragma once

#include "game/minigames/stories/RescueDog.h"

class ActorDog : public RescueDog<RoadWalker> {
    OPTIONAL_PART(Object, mCameraPos); // what the camera follows, if it does

    void OnUpdate() override;
    void OnRoadEnd() override { mArrived = true; }
};
