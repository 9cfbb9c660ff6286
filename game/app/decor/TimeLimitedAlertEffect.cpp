// Lets a picture over the whole screen, marked as mImageEffect, glow and fade while the time runs out.
#include "engine/Image.h"
#include "engine/Part.h"
#include "engine/Tween.h"

class TimeLimitedAlertEffect : public Component {
    PART(Image, mImageEffect);

    void OnShown() override {
        mImageEffect->color = {1, 1, 1, 0};
        FadeTo(mImageEffect, 1, 0.5f).Yoyo();
    }
    void OnHidden() override { KillTweens(mImageEffect); }
};
COMPONENT(TimeLimitedAlertEffect);
