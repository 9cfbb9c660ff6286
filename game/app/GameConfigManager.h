// Knows from which levels on features open, and which variant of a test the player is in. It loads before all others.
#pragma once

#include "game/app/levels/UnlockLevelConfig.h"

class GameConfigManager {
public:
    static GameConfigManager& GetInstance();

    void Load();
    const UnlockLevelConfig& GetUnlockLevels() const { return mUnlockLevels; }

    int GetConfigType() const { return mConfigType; }
    void SetConfigType(int type); // for developers

private:
    UnlockLevelConfig mUnlockLevels;
    int mConfigType = 0;
};
