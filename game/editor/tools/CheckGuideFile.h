// Writes one report on all guide files: where their text stands, and what it says.
#pragma once

#include <filesystem>
#include <string>
#include <vector>

class CheckGuideFile {
public:
    bool RunCheck(); // false when the report couldn't be written
    void CheckFile(const std::filesystem::path& file);

    const std::vector<std::string>& GetFaults() const { return mFaults; }

private:
    std::string mReport;
    std::vector<std::string> mFaults;
};
