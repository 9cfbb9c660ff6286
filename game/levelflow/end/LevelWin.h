// What a won level brings: stars, progress, and the news for everybody who waits for wins.
#pragma once

#include "game/app/Hook.h"

#include <set>
#include <string>

struct LevelWin {
    int stars = 0, starsBefore = 0;
    std::string prompt = "";           // a window that wants to follow, or none
    std::set<std::string> givers = {}; // the events that it brought something of, such as a piece of a jigsaw
};

// Called in this order, but not in the levels of a series.
inline Hook<void(int stars)> onStarsWon;         // new ones, before the level counts as won
inline Hook<void(LevelWin&)> onNewLevelWon;      // for the first time; who gives something adds his name
inline Hook<std::string(int level)> onWinBooked; // which the player has reached: names the prompt

// Books a win: the stars, the progress, and the news to all. Called again for the same win, it only tells what was
// booked.
const LevelWin& BookLevelWin();

// Called when the goals are met, with the score that a tap would bring. If the game ends before the win is booked, the
// next start books it.
void KeepLevelWin(int score);
void BookKeptWin();
