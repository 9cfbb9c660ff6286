// The dog who climbs the tower. Each stretch of his road has something of its own that has to be ready for him.
#pragma once

#include "game/minigames/sticks/StickLifting.h"
#include "game/minigames/sticks/StickMove.h"
#include "game/minigames/sticks/StickRotateElement.h"
#include "game/minigames/stories/RescueDog.h"

class Story_2_Dog : public RescueDog<Walker> {
    PART(Object, mGroup); // mirrored to face the way
    PART(Object, mCameraPos);
    LINKS(Object, mRoadPoint);
    LINKS(StickRotateElement, mStickGroup); // the three pivots of the bar
    LINK(Object, mFire);
    LINK(StickMove, mStick_0);    // holds the barrel
    LINK(StickLifting, mStick_2); // the lift
    LINK(StickMove, mStick_4);    // the door at its top

    void OnUpdate() override;
    void WalkStep();
    void OnPointReached();
    bool CanWalkOn();
    void HoldWay(bool isHeld);
    bool IsBarBetween(std::size_t one, std::size_t other) const;
    void FollowCamera() const;

    std::size_t mRoadIndex = 0;
};
