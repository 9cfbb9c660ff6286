// How loud the player wants it.
#pragma once

struct SoundSettings {
    bool MusicMute = false, SoundMute = false;
    float MusicVolume = 0.5f, SoundVolume = 0.5f; // 0 to 1
};
