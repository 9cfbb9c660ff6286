// The last hand on a sound: equal loudness within its class, no peak too high, nothing before or after it.
#pragma once

#include "Sound.h"

// assets/sounds/classes.txt has a line for each folder.
struct SoundClass {
    int channels = 1;
    float loudness = 0; // dB
    float window = 0;   // seconds that an ear takes together; the loudest counts, or for 0 the whole
    float ring = 0;     // seconds until a note has died away after its time, 0 for as long as it likes
};
SoundClass ReadClass(const std::string& table, const std::string& name);

void Master(Sound& sound, const SoundClass& kind, bool loops);
void Write(const Sound& sound, int channels, const std::string& file);
