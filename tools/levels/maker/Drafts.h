// A few drafts for a level, no two of them alike, also not when they are mirrored, and none nearly like a neighbour.
#pragma once

#include "tools/levels/maker/Composer.h"

#include <set>
#include <string>

// The board without the colors of its cubes, from the left or from the right: equal for boards that are alike.
std::string DescribeBoard(const LevelFile& level, bool isMirrored);

class DraftMaker {
public:
    explicit DraftMaker(const Ideas& ideas) : mIdeas(ideas) {}

    void Take(const LevelFile& level, int number);                                   // a board that there is already
    std::vector<Draft> Make(const LevelPlan& plan, std::size_t count, int turn = 0); // others in each turn

private:
    using Features = std::set<std::string>; // what catches the eye: holes, and all but plain cubes

    static Features FindFeatures(const LevelFile& level);
    void Take(const LevelFile& level);
    bool HasTwin(const LevelFile& level, int number) const;

    const Ideas& mIdeas;
    std::set<std::string> mBoards;
    std::map<int, Features> mNeighbors; // by their numbers
};
