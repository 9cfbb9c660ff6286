// Names players in rankings: by their own name where it can be read here, otherwise by a nickname. The build makes the
// list of these from assets/platform/random_name_text.txt, which has one a line.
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

    // False for a name in letters that no font has: it would be empty or mangled. Then GetReadableName gives a
    // nickname.
    static bool IsReadable(std::string_view name);
    std::string GetReadableName(std::string_view name, std::string_view id) const;

private:
    std::vector<std::string> mNames;
};
