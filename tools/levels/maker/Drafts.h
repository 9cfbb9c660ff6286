// A few drafts for every level, no two of them alike, also not when they are mirrored.
#pragma once

#include "tools/levels/maker/Plan.h"

#include <set>
#include <string>

// The board without the colors of its cubes, from the left or from the right: equal for boards that are alike.
std::string DescribeBoard(const LevelFile& level, bool isMirrored);

class DraftMaker {
public:
    explicit DraftMaker(const Ideas& ideas) : mIdeas(ideas) {}

    void Take(const LevelFile& level); // a board that there is already
    // The usual ones come first; any more are spare.
    std::vector<Draft> Make(const LevelPlan& plan, std::size_t count);
    static constexpr std::size_t usualDrafts = 5;

private:
    const Ideas& mIdeas;
    std::set<std::string> mBoards;
    std::vector<std::vector<std::string>> mNeighbours; // traits of the last levels' usual drafts
};
