// Hands touches to the sticks of a story when they are StickControls.
#include "game/minigames/physics/Collider.h"
#include "game/minigames/sticks/StickControl.h"
#include "game/minigames/sticks/StickTouch.h"

class EventManager : public StickTouch {
    void OnPress(Collider* stick, Vec2) override {
        mPickedControl = stick ? stick->GetObject().GetAbove<StickControl>() : nullptr;
        if (mPickedControl) mPickedControl->StartBreath();
    }
    void OnRelease(Vec2 swipe) override {
        if (mPickedControl) mPickedControl->OnSwipe(swipe);
    }

    Ref<StickControl> mPickedControl;
};
COMPONENT(EventManager);
