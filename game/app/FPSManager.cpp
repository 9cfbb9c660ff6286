// One stored flag.
#include "game/app/FPSManager.h"

#include "engine/Store.h"
#include "game/app/Named.h"

static constexpr const char* key = "qv_KeyShowFps_FPSManager";

ENTER(FPSManager, Load);

FPSManager& FPSManager::GetInstance() {
    static FPSManager manager;
    return manager;
}

void FPSManager::Load() { mShowFps = Store::Get().GetInt(key) != 0; }

void FPSManager::ToggleShowFps() {
    mShowFps = !mShowFps;
    Store::Get().SetInt(key, mShowFps);
    Store::Get().Save();
}
