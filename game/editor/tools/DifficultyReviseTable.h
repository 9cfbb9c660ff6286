// Knows the easier files of levels: whoever has failed a level so many times gets the one with that number in its name.
// The game reads from a table which there are.
#pragma once

#include <filesystem>
#include <string>
#include <vector>

struct DifficultyReviseInfo { // one level file
    int mLevelId = 0;
    int mFailCount = 0; // 0 for the file that everybody begins with
    std::string mFilePath, mFileName;
};

class DifficultyReviseTable {
public:
    static DifficultyReviseTable& GetInstance();

    std::vector<DifficultyReviseInfo> mEntries; // by level, and then by fails

    void Load(); // from the files that are there
    bool Save() const;

    std::vector<DifficultyReviseInfo> GetVariants(int levelId) const; // with the level's own file
    bool HasVariants(int levelId) const { return GetVariants(levelId).size() > 1; }

    // These change files; Load then sees it.
    static std::string AddVariant(int levelId, int fails); // a copy of the level's own file; or why there is none
    static bool RenameVariant(DifficultyReviseInfo& variant, int fails); // unless that name is taken
    static void DeleteVariant(const DifficultyReviseInfo& variant);
};
