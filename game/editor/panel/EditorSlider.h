// A knob on a vertical track; its value is 0 at the top and 1 at the bottom.
#pragma once

#include "engine/scene/Part.h"

class EditorSlider : public Component {
public:
    Callback<float> onChanged; // by hand

    void SetValue(float value);

private:
    PART(Object, mKnob);

    bool OnPointer(const PointerEvent& event) override;
};
