// Removed cubes fly as charges to the big rocket of their colour.
#pragma once

#include "game/board/play/overlays/BoardOverlay.h"
#include "game/board/play/overlays/RocketPowerCollectInfo.h"

class BigRocketPowerCollectWindow : public OverlayOf<BigRocketPowerCollectWindow> {
public:
    void Enqueue(const RocketPowerCollectInfo& info);
    bool IsBusy() const override { return mFlying > 0 || !mWaiting.empty(); }
    void Clear() override;

private:
    struct Charge {
        RocketPowerCollectInfo info;
        std::int64_t start; // the tick
    };

    void OnLateUpdate() override;
    void Launch(const RocketPowerCollectInfo& info, int place);
    void OnArrived(Object& charge, int rocketIndex);

    std::vector<Charge> mWaiting;
};
