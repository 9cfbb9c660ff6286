// A window as small as it can be that still uses most of the engine: it pops in, and a tap lets it fly away.
#pragma once

#include "engine/picture/Animator.h"
#include "engine/picture/Image.h"
#include "engine/scene/Part.h"
#include "engine/scene/PointerEvent.h"
#include "engine/scene/Tween.h"

class ExampleWindow : public Component {
public:
    PART(Object, mPanel);
    PART(Image, mButton);

private:
    void OnShown() override {
        mPanel->scale = {0, 0};
        ScaleTo(mPanel, 1, 0.3f, Ease::OutBack);
        GetObject().Get<Animator>()->onEnd = {this, [this] { GetObject().SetActive(false); }};
    }
    bool OnPointer(const PointerEvent& event) override {
        if (event.kind == PointerKind::Click) GetObject().Get<Animator>()->Play("close");
        return true;
    }
};
