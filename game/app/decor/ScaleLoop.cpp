// <with:ScaleLoop/> lets an object grow and shrink a little, as if it breathed.
#include "engine/scene/Template.h"
#include "engine/scene/Tween.h"

class ScaleLoop : public Component {
    void OnShown() override {
        GetObject().scale = {0.95f, 0.95f};
        mBreath = ScaleTo(&GetObject(), 1.05f, 0.65f).Yoyo();
    }
    void OnHidden() override { mBreath.Kill(); }

    Tween mBreath;
};
COMPONENT(ScaleLoop);
