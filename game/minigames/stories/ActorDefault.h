// Somebody who waits to be saved, and cheers then.
#pragma once

#include "engine/Animator.h"
#include "engine/Part.h"

class ActorDefault : public Component {
public:
    void PlayHappy() { mAnimationObj->Play("happy"); }

private:
    PART(Animator, mAnimationObj);
};
