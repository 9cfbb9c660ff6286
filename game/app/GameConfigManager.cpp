#include "game/app/GameConfigManager.h"

#include "game/app/Only.h"
#include "game/app/native/NativeBridge.h"

GameConfigManager& GameConfigManager::GetInstance() { return Only<GameConfigManager>(); }

void GameConfigManager::Load() { mConfigType = NativeBridge::GetAbTestConfigType(); }

void GameConfigManager::SetConfigType(int type) {
    mConfigType = type;
    NativeBridge::SetAbTestConfigType(type);
}
