// The room that the instruments stand in: a short, soft reverberation.
#pragma once

#include "Sound.h"

// Adds what the room answers to the signal sent into it. In a loop, the end's answer sounds into the beginning.
void AddRoom(Sound& sound, const std::vector<float>& sent, bool loops);
