// What others are called in rankings: by their own name as far as it can be read here, or by a nickname.
// The build makes their list from assets/platform/random_name_text.txt, which has one a line.
#pragma once

#include <string>
#include <string_view>
#include <vector>

class RandomNameManager {
public:
    static RandomNameManager& GetInstance();

    void Init();
    std::string GetRandomName() const;                  // an empty one when there are none
    std::string GetNickname(std::string_view id) const; // always the same for this player

    // A long name is shortened. One in letters that no font has would be empty or mangled.
    static bool IsReadable(std::string_view name);
    std::string GetReadableName(std::string_view name, std::string_view id) const;

private:
    std::vector<std::string> mNames;
};
