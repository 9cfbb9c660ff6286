#include "game/app/widgets/FPSManager.h"

#include "engine/device/Store.h"
#include "game/app/Only.h"

static constexpr const char* showKey = "qv_KeyShowFps_FPSManager";

FPSManager& FPSManager::GetInstance() { return Only<FPSManager>(); }

void FPSManager::Load() { mShowFps = Store::Get().GetInt(showKey) != 0; }

void FPSManager::ToggleShowFps() {
    mShowFps = !mShowFps;
    Store::Get().SetInt(showKey, mShowFps);
}
