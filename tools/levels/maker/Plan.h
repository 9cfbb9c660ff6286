// Which level is about what, and how hard it is.
#pragma once

#include "engine/base/Random.h"
#include "tools/levels/maker/Ideas.h"

enum class Mood { lesson, gentle, normal, hard };

struct LevelPlan {
    int number = 0;
    const Idea* main = nullptr;
    std::vector<const Idea*> company; // who stands beside it
    Mood mood = Mood::normal;
    double wins = 0.5; // the share of games that somebody with sense wins
    int hardness = 0;
    std::string guide;          // what the fox says of a pair, and what shines meanwhile
    int chapter = 0, place = 0; // in that chapter
    double climb = 0.5;         // how much of the chapter lies behind: 1 for the finale
    int more = 0;               // of its pieces, as it was over too soon
    bool isPicture = false;     // the board shows something

    bool IsSpoken() const { return mood == Mood::lesson || !guide.empty(); } // the fox covers the two upper rows
    bool IsFinale() const { return mood == Mood::hard; }
    bool IsForEvents() const { return number > 10000; }
    // Levels take turns with shapes. Two pictures and two finales are in each chapter.
    int GetTurn() const { return isPicture || IsFinale() ? 2 * chapter + (climb > 0.5) : place + 3 * chapter; }
};

constexpr int lastByHand = 100; // from the first one on

double GetUsualWins(int level);   // where it is neither hard nor gentle
double GetHardWins(int hardness); // 1 is hard, 2 very hard
std::vector<LevelPlan> PlanLevels(const Ideas& ideas);
