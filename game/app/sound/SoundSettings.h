// The player's settings for sounds and music.
#pragma once

struct SoundSettings {
    bool MusicMute = false, SoundMute = false;
    float MusicVolume = 0.5f, SoundVolume = 0.5f; // 0 to 1
};
