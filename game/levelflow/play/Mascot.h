// Lets the fox beside the board share the player's feelings.
#pragma once

#include "engine/picture/Animator.h"
#include "engine/scene/Part.h"
#include "engine/scene/Routine.h"
#include "game/board/records/MascotMood.h"

class Mascot : public Component {
public:
    static Mascot* GetInstance() { return sInstance; }

    void RaiseMascotMood(MascotMood mood); // a lower or equal one changes nothing
    void ResetMascotMood() { mMood = MascotMood::none; }
    void SpawnMascot();  // it wakes and greets the player
    void RemoveMascot(); // it stands still until the next level begins

private:
    PART(Animator, mFox);

    void OnCreated() override { sInstance = this; }
    Routine Greet();
    Routine PlayMood();

    static inline Ref<Mascot> sInstance;

    MascotMood mMood = MascotMood::none;
    bool mIsAwake = false;
};
