// Lets coins fly to the counter, which counts with them. Nothing can be tapped meanwhile. Others call FlyCoins.
#pragma once

#include "engine/scene/Part.h"
#include "game/app/windows/BaseWindow.h"

class PropCollectWindow : public BaseWindow {
public:
    static constexpr int MinCoins = 10, MaxCoins = 20;

    void FlyCoins(Vec2 from, int count, Callback<> landed);
    static int GetCoinsInFlight() { return sInstance ? sInstance->mInFlight : 0; }

private:
    PART(Object, mBlock);
    VALUE(const Template*, mCoinTemplate);

    void OnCreated() override { sInstance = this; }
    void FlyCoin(Vec2 from, Vec2 to, float delay, Callback<> landed);
    void OnCoinArrived();

    static inline Ref<PropCollectWindow> sInstance;

    int mInFlight = 0;
};
