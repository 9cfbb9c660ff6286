// Asks the plug-in for the variant.
#include "game/app/GameConfigManager.h"

#include "game/app/Named.h"
#include "game/platform/NativeBridge.h"

ENTER(GameConfigManager, Load);

GameConfigManager& GameConfigManager::GetInstance() {
    static GameConfigManager manager;
    return manager;
}

void GameConfigManager::Load() { mConfigType = NativeBridge::GetAbTestConfigType(); }

void GameConfigManager::SetConfigType(int type) {
    mConfigType = type;
    NativeBridge::SetAbTestConfigType(type);
}
