// Somebody who moves any stick that he sees, about once a second, until the story is won or lost.
#pragma once

#include <string>

class Random;
class World;

struct PlayedStory {
    std::string window; // the one that ended it, or none
    float seconds;
};

// In the scene of the small games, whatever it shows. After the limit he gives up.
PlayedStory PlayStory(World& world, int id, Random& random, float limit = 600);
