// While gold levels run, one takes the place of every tenth level from the fortieth on. What is won there waits here
// until the player comes home.
#pragma once

#include "game/app/Stored.h"
#include "game/app/levels/LevelInfo.h"

#include <map>
#include <string>

class GoldLevelManager {
public:
    static GoldLevelManager& GetInstance();

    void Init();
    static bool AreOpen(); // on some days of the year

    LevelInfo* GetGoldLevel(int levelIndex);        // or none
    LevelInfo* FindByFile(const std::string& name); // the first gold level that plays this file
    bool IsPrizeOpen(int levelIndex) const;         // it can still be won

    int GetGoldCount() const { return mGoldCount; }
    void SetGoldCount(int count) { mGoldCount = std::max(count, 0); }

private:
    static constexpr int FirstFile = 20001;

    std::map<int, LevelInfo> mLevels;
    Stored<int> mGoldCount{"wnd_KeyGoldNum_GoldLevelManager"};
};
