// A stick that slides between two points, which count as its own position does.
#pragma once

#include "game/minigames/sticks/StickBase.h"

enum class StickPoint { srcPos, destPos };

class SlidingStick : public StickBase {
public:
    StickPoint GetAtPoint() const { return mAtPoint; } // where it rests, or is going
    Vec2 GetSrcPos() const { return mSrcPos; }
    Vec2 GetDestPos() const { return mDestPos; }

    void SlideToOther(Callback<> onArrived = {});

protected:
    VALUE(Vec2, mSrcPos);
    VALUE(Vec2, mDestPos);
    VALUE(float, mMoveSpeed, 20); // units a second
    VALUE(bool, mStartsAtDest, false);

    void OnCreated() override;

    // Slides when the swipe points less than so many degrees away from its path.
    void Release(Vec2 swipe, float angleLimit, Callback<> onArrived = {});

    StickPoint mAtPoint = StickPoint::srcPos;
};
