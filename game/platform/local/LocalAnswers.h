// Says how the local platform answers. In the game the player chooses, in its panels; a test sets what it needs.
#pragma once

#include <functional>

enum class LocalChoice { ask, yes, no, fail };

struct LocalAnswers {
    float delay = 0; // seconds before each answer; none comes before the next tick

    bool advertsDisplay = true;
    LocalChoice video = LocalChoice::ask;    // yes: watched to its end
    LocalChoice purchase = LocalChoice::ask; // yes: paid

    std::function<void()> exit = [] {}; // leaves the game
};
