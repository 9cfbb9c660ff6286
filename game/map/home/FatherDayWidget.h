// The snowman's button on the home screen's panel for spring: snowballs fly there.
#pragma once

#include "engine/scene/Part.h"

class FatherDayWidget : public Component {
public:
    static FatherDayWidget* GetInstance() { return sInstance; }

    std::vector<Vec2> GetSnowmanFlyTargets() const; // none while it isn't seen
    void ShakeSnowmanButton();

private:
    PART(Object, mButtonSnowman);
    VALUE(const Template*, mEffect_collect);

    void OnCreated() override { sInstance = this; }

    static inline Ref<FatherDayWidget> sInstance;
};
