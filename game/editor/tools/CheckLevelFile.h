// Looks through all level files at once. It tells what is wrong, and writes text files beside the levels on what
// designers want to know of all of them, such as which piece is used where.
#pragma once

#include "game/board/level/LevelFile.h"

#include <filesystem>
#include <map>
#include <set>
#include <string>
#include <vector>

class CheckLevelFile {
public:
    static CheckLevelFile& GetInstance();

    bool RunCheck(); // false when a report couldn't be written
    void CheckFile(const std::filesystem::path& file);

    const std::vector<std::string>& GetFaults() const { return mFaults; } // "qv_level_0012: …"

    std::string WrongItemsText() const; // which pieces have no place in this game, or nothing

    static bool WriteReport(const std::string& title, const std::string& text);

private:
    // Texts under their keys, in the order in which these were first seen.
    class Index {
    public:
        std::string& operator[](const std::string& key);
        const std::vector<std::pair<std::string, std::string>>& GetAll() const { return mEntries; }

    private:
        std::map<std::string, std::size_t> mPlaces;
        std::vector<std::pair<std::string, std::string>> mEntries;
    };

    void NoteNumbers(const std::string& name, const LevelFile& level);
    void NotePieces(const std::string& shortName, const LevelFile& level);
    std::string ListTargetGroups() const;
    std::string ListManyTargets() const;

    std::vector<std::string> mFaults;
    std::set<EItemType> mWrongItems;
    Index mTargetCountIndex, mTargetIndex, mItemIndex;
    std::string mTeleportLevels, mScrollLevels; // each with a comma
    std::string mManyMoves, mFewCubes, mTargetCheck;
};
