// Which level is about what, and how hard it is.
#pragma once

#include "tools/levels/maker/Composer.h"

enum class Mood { gentle, normal, hard };

struct LevelPlan {
    int number = 0;
    const Idea* main = nullptr;
    Mood mood = Mood::normal;
    double wins = 0.5; // the share of games that somebody with sense wins
    int hardness = 0;
    bool isFirst = false; // it brings its piece
};

double GetHardWins(int hardness);                      // 1 is hard, 2 very hard
std::vector<LevelPlan> PlanLevels(const Ideas& ideas); // all but those that were drawn by hand

// Somebody who goes well with the main piece and is known by then, or nobody.
const Idea* ChooseCompany(const Ideas& ideas, const LevelPlan& plan, Random& random);
