// Makes an object a button: it shrinks a little while it is pressed, and tells of its clicks.
#pragma once

#include "engine/scene/Object.h"

#include <cstdint>

// The usual button: it shrinks under the finger, and clicks with a sound before it calls.
void OnClick(Object* button, Callback<Object*> call);

class PointerListener : public Component {
public:
    // The object's listener, added when it has none. One that is there keeps its press scale.
    static PointerListener& Get(Object* object, bool pressScale);

    Callback<Object*> onClick, onDown, onUp;
    bool mPressScale = true;
    bool mClickSound = false;

private:
    bool OnPointer(const PointerEvent& event) override;
    void OnHidden() override { ShowPressed(false); } // the release may never come
    void ShowPressed(bool pressed);

    std::int64_t mPressedAt = 0; // frame
};
