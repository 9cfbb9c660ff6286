// <with:ScalePulse/> lets an object slowly shrink to half its size and grow again.
#include "engine/scene/Template.h"
#include "engine/scene/Tween.h"

class ScalePulse : public Component {
    void OnShown() override {
        Object* const object = &GetObject();
        mPulse = Sequence(this).Append(ScaleTo(object, 0.5f, 2)).Append(ScaleTo(object, 1, 2)).Loop();
    }
    void OnHidden() override { mPulse.Kill(); }

    Tween mPulse;
};
COMPONENT(ScalePulse);
