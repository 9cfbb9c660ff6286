// The fire below the barrel: as soon as the stick that holds the barrel is gone, it flares up.
#include "engine/scene/Routine.h"
#include "game/minigames/Link.h"
#include "game/minigames/stories/StoryBase.h"

class Story_2_Fire : public Component {
    LINK(Object, mStick_0);
    LINK(Object, mFireEffect);

    void OnStarted() override { Watch(); }

    Routine Watch() {
        while (mStick_0) co_await Seconds(0.5f);
        mFireEffect->SetActive(true);
        GetObject().GetAbove<StoryBase>()->mIsFail = true;
    }
};
COMPONENT(Story_2_Fire);
