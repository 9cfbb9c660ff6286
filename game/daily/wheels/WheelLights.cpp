// Bulbs around a wheel: those marked as mLight_1 and those marked as mLight_2 shine in turn.
#include "engine/scene/Part.h"
#include "engine/scene/Routine.h"

namespace {

class WheelLights : public Component {
    PART(Object, mLight_1);
    PART(Object, mLight_2);

    void OnShown() override { Blink(); }
    Routine Blink() {
        for (bool isFirst = true;; isFirst = !isFirst) {
            mLight_1->SetActive(isFirst);
            mLight_2->SetActive(!isFirst);
            co_await Seconds(0.5f);
        }
    }
};

COMPONENT(WheelLights);

} // namespace
