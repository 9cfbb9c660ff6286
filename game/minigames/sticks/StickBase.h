// A stick that the player can move. Each kind fills in what it does when it is pressed, dragged and released.
#pragma once

#include "engine/scene/Part.h"
#include "engine/scene/Tween.h"

class StickBase : public Component {
public:
    static constexpr float DragAngleLimit = 45; // degrees between a swipe and the way that a stick can go

    void SetMoving(bool isMoving) { mIsMoving = isMoving; } // from outside: locks it
    bool IsReturning() const { return mIsReturning; }

    Callback<> mAc_MouseDown;
    Callback<Vec2, Vec2> mAc_MouseUp; // the swipe, in units of the canvas, and the point of the world that was pressed
    Callback<Vec2> mAc_Drag;          // the way since the last one, in units of the world
    Callback<> mAc_ForceBack;         // it hit what blocks it

protected:
    PART(Object, mGroup); // what is seen of it

    void OnStarted() override { mGroupStartPos = mGroup->position; }

    void Pulse();
    bool BeginRelease(); // false while it moves: then the release means nothing
    void Shake();

    // A move holds all walkers until it ends.
    void BeginMove();
    void EndMove();

    static Vec2 GetDirection(Vec2 from, Vec2 to);
    static float GetAngle(Vec2 swipe, Vec2 direction); // 0 for a mere tap

    bool mIsMoving = false, mIsReturning = false;

private:
    Vec2 mGroupStartPos;
    Tween mBreathTween;
};
