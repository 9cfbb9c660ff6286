// Nicknames for players of whom only a number is known: assets/platform/random_names.txt has one a line.
#pragma once

#include <string>
#include <vector>

class RandomNameManager {
public:
    static RandomNameManager& GetInstance();

    void Init();
    std::string GetRandomName() const; // an empty one when there are none

private:
    std::vector<std::string> mNames;
};
