#include "game/app/GameConfigManager.h"

#include "game/app/GameLog.h"
#include "game/app/Only.h"
#include "game/app/native/NativeBridge.h"

GameConfigManager& GameConfigManager::GetInstance() { return Only<GameConfigManager>(); }

void GameConfigManager::Load() {
    mConfigType = NativeBridge::GetAbTestConfigType();
    GameLog::Log("the configuration has type {}", mConfigType);
}

void GameConfigManager::SetConfigType(int type) {
    mConfigType = type;
    NativeBridge::SetAbTestConfigType(type);
}
