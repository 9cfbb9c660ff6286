// Lets rays of light shine from behind a box: every fifth of a second another one of mRayList grows and shrinks within
// a second, each time turned another way.
#include "engine/base/Random.h"
#include "engine/scene/Part.h"
#include "engine/scene/Routine.h"
#include "engine/scene/Tween.h"

class BoxLight : public Component {
    PARTS(Object, mRayList); // enough for that second

    void OnShown() override { Shine(); }

    Routine Shine() {
        for (std::size_t next = 0;; next = (next + 1) % mRayList.size()) {
            SendOut(mRayList[next]);
            co_await Seconds(0.2f);
        }
    }

    static void SendOut(Object* ray) {
        KillTweens(ray);  // it may still shine from before the box was hidden
        ray->SetIndex(0); // behind the others
        ray->scale = {};
        ray->rotation = LookRandom().Range(-180.f, 180.f);
        Sequence(ray).Append(ScaleTo(ray, 1, 0.5f, Ease::OutSine)).Append(ScaleTo(ray, 0, 0.5f, Ease::OutSine));
    }
};
COMPONENT(BoxLight);
