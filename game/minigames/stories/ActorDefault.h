// A figure that waits to be saved, and cheers then.
#pragma once

#include "engine/picture/Animator.h"
#include "engine/scene/Part.h"

class ActorDefault : public Component {
public:
    void PlayHappy() { mAnimationObj->Play("happy"); }

private:
    PART(Animator, mAnimationObj);
};
