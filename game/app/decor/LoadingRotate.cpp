// <with:LoadingRotate/> turns a sign of waiting, marked as mLoadingObj below its object, by an eighth at a time.
#include "engine/scene/Part.h"

class LoadingRotate : public Component {
    PART(Object, mLoadingObj);

    void OnUpdate() override {
        constexpr int ticks = 6;
        if (++mTicks % ticks == 0) mLoadingObj->rotation = float(mTicks / ticks % 8) * -45;
    }

    int mTicks = 0;
};
COMPONENT(LoadingRotate);
