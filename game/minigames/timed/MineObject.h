// The mine behind a level that is played against the clock: a drill that nobody steers comes closer as the time runs
// out.
#pragma once

#include "engine/picture/Animator.h"
#include "engine/scene/Part.h"

class MineObject : public Component {
public:
    static MineObject* GetInstance() { return sInstance; }

    void Setup();                                     // for the level that begins
    void SetDrillProgress(float part, float seconds); // 1 at the right end of its way, 0 at the left
    void StopDrill();
    void PlayIdle();

private:
    PART(Object, mGroup);
    PART(Animator, mAnimation);
    PART(Animator, mDrill);
    PARTS(Object, mEffectList);
    PART(Object, mLeft);
    PART(Object, mRight);

    void OnCreated() override { sInstance = this; }

    static inline Ref<MineObject> sInstance;
};
