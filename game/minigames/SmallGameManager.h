// Remembers which small games the player has found, and which he has won. Each pays its prize once, and then it is
// gone.
#pragma once

#include "game/app/levels/LevelInfo.h"
#include "game/minigames/SmallGameInfo.h"

#include <vector>

class SmallGameManager {
public:
    static SmallGameManager& GetInstance();

    void Init();
    void UpdateUnlocked();                   // by the number of levels won
    bool IsUnlockedAtLevel(int level) const; // whether one begins at this level, and isn't won yet
    const SmallGameInfo* GetInfo(int id) const;
    const SmallGameInfo* GetCurrentInfo() const { return GetInfo(mCurrentId); }
    int GetFirstUndone() const { return mUnDoneIds.empty() ? -1 : mUnDoneIds.front(); }
    int GetLastUndone() const { return mUnDoneIds.empty() ? -1 : mUnDoneIds.back(); }
    LevelInfo* ChooseByFile(const std::string& name); // the game that plays it becomes the current one; or none
    void FinishCurrent();                             // it is won

    int mCurrentId = -1; // the game that is played, or was last

private:
    void BuildTable();

    std::vector<SmallGameInfo> mGameTable;
    std::vector<int> mUnDoneIds, mHasDoneIds;
};
