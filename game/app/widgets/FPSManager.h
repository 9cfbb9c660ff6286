// Remembers whether developers see the frame rate.
#pragma once

#include "game/app/Only.h"
#include "game/app/Stored.h"

class FPSManager {
public:
    static FPSManager& GetInstance() { return Only<FPSManager>(); }

    bool IsShowFps() const { return mShowFps; }
    void ToggleShowFps() { mShowFps = !mShowFps; }

private:
    Stored<bool> mShowFps{"qv_KeyShowFps_FPSManager"};
};
