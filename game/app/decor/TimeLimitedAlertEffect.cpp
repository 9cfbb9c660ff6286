// Lets a picture over the whole screen, marked as mImageEffect, glow and fade while the time runs out.
#include "engine/picture/Image.h"
#include "engine/scene/Part.h"
#include "engine/scene/Tween.h"

class TimeLimitedAlertEffect : public Component {
    PART(Image, mImageEffect);

    void OnShown() override {
        mImageEffect->color = {1, 1, 1, 0};
        FadeTo(mImageEffect, 1, 0.5f).Yoyo();
    }
    void OnHidden() override { KillTweens(mImageEffect); }
};
COMPONENT(TimeLimitedAlertEffect);
