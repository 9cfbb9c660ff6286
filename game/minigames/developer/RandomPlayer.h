// Plays a small game by moving any stick in sight, about once a second, until the story is won or lost.
#pragma once

#include <string>

class Random;
class World;

struct PlayedStory {
    std::string window; // the one that ended it, or none
    float seconds;
};

// Plays the game with this id, in the scene of the small games, whatever that shows. After the limit it gives up.
PlayedStory PlayStory(World& world, int id, Random& random, float limit = 600);
