// What a won level brings: stars, progress, and the news for everybody who waits for wins.
#pragma once

#include <string>

struct LevelWin {
    int stars = 0, starsBefore = 0;
    std::string prompt;     // a window that wants to follow, or none
    bool hasTicket = false; // it was the last one for a ticket of the lucky draw
    bool hasPiece = false;  // of a jigsaw
};

// Books it all, once for each win: asked again, it only tells what was booked.
const LevelWin& BookLevelWin();
