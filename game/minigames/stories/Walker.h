// Somebody who walks through a story, from one point of a road to the next. Nobody sets off while a stick moves.
#pragma once

#include "engine/picture/Animator.h"
#include "game/minigames/Link.h"
#include "game/minigames/physics/Collider.h"

class Walker : public Touching {
protected:
    PART(Animator, mAnimationObj);

    void Play(const char* clip); // "walk" twice as fast as the others
    bool StepTo(Vec2 point);     // one tick's way; true when he is there
    bool IsPathClear(Vec2 to) const;
    Vec2 GetPlace() const { return PhysicsSpace::GetPosition(GetObject()); }

    bool mIsWalking = false;
};

// Walks on a road that sticks may bar. At its end he makes one more step on the spot.
class RoadWalker : public Walker {
protected:
    LINKS(Object, mRoadPoint);

    void WalkOnRoad(const char* restClip);
    virtual void OnRoadEnd() = 0;

private:
    Vec2 GetGoal() const;

    std::size_t mRoadIndex = 0;
};
