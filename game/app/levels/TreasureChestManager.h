// Puts a chest on every tenth level of the map. Whoever gets so far may open it.
#pragma once

#include <vector>

class TreasureChestManager {
public:
    static TreasureChestManager& GetInstance();

    void Init();
    int GetNextChestLevel() const; // a level index, or 0 when there is none left

private:
    std::vector<int> mLevels;
};
