// Names players in rankings who have no name of their own. The build makes the list from
// assets/platform/random_name_text.txt, which has one a line.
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
    // A nickname for somebody whose name has only letters that no font has, or is a whole page.
    std::string GetShownName(std::string name, std::string_view id) const;

private:
    std::vector<std::string> mNames;
};
