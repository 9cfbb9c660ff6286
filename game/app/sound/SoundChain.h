// Lets sounds rise: some have further steps, each a note higher ("NAME-2", "NAME-3"…). Played again soon, such a sound
// climbs to its last step and comes down again; after a pause it begins anew.
#pragma once

#include <map>
#include <string>

class SoundChain {
public:
    std::string Next(const std::string& name, float seconds); // what to play now for this name

private:
    struct Climb {
        int count = 1; // of steps
        int plays = 0; // since the pause
        float last = 0;
    };
    std::map<std::string, Climb> mClimbs;
};
