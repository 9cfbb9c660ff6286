// What is configured before anything else starts: when features open, and which variant of a test the player is in.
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
