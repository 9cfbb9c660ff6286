// A few drafts for a level, no two of them alike, also not when they are mirrored.
#pragma once

#include "tools/levels/maker/Composer.h"

#include <set>
#include <string>

// The board without the colors of its cubes, from the left or from the right: equal for boards that are alike.
std::string DescribeBoard(const LevelFile& level, bool isMirrored);

class DraftMaker {
public:
    explicit DraftMaker(const Ideas& ideas) : mIdeas(ideas) {}

    void Take(const LevelFile& level);                                               // a board that there is already
    std::vector<Draft> Make(const LevelPlan& plan, std::size_t count, int turn = 0); // others in each turn

private:
    const Ideas& mIdeas;
    std::set<std::string> mBoards;
};
