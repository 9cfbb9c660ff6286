// Shows how something goes out, falls into water or blows up.
#pragma once

#include "engine/scene/Part.h"

class SmallGameEffectManager : public Component {
public:
    static SmallGameEffectManager* GetInstance() { return sInstance; }

    VALUE(const Template*, mEffect_FireExtinguisher);
    VALUE(const Template*, mEffect_Water);
    VALUE(const Template*, mEffect_OilBarrel_Explode);

private:
    void OnCreated() override { sInstance = this; }

    static inline Ref<SmallGameEffectManager> sInstance;
};
