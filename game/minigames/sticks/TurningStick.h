// A stick that turns about its pivot, from one target to the other. Its up axis points at the one where it rests.
#pragma once

#include "game/minigames/sticks/StickBase.h"

class TurningStick : public StickBase {
public:
    void TurnToOther();

    const Object* GetEnd() const { return mEnd; }

protected:
    PART(Object, mEnd);        // its tip
    VALUE(Vec2, mTargetPos_1); // places beside its own
    VALUE(Vec2, mTargetPos_2);

    bool IsAtTarget1() const;
    Vec2 GetEndWay() const; // the direction in which its end can go
    void PointAt(Vec2 place);

private:
    float GetRotationTo(Vec2 place) const;
};
