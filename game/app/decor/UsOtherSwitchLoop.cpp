// Shows players in the US one thing, marked as mUs, and all others another, marked as mOther.
#include "engine/scene/Part.h"
#include "engine/scene/Routine.h"
#include "game/app/player/SummerDayActivityManager.h"

class UsOtherSwitchLoop : public Component {
    PART(Object, mUs);
    PART(Object, mOther);

    void OnShown() override { Follow(); }
    Routine Follow() {
        for (;;) {
            const bool isUs = SummerDayActivityManager::IsUsaPlayer();
            mUs->SetActive(isUs);
            mOther->SetActive(!isUs);
            co_await Seconds(1);
        }
    }
};
COMPONENT(UsOtherSwitchLoop);
