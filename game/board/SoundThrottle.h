// Keeps a sound from being played too often when many pieces ask for it.
#pragma once

#include <map>
#include <string>

class SoundThrottle {
public:
    static SoundThrottle& GetInstance();

    void Play(const std::string& sound, float interval); // only when its last time is longer ago, in seconds

private:
    std::map<std::string, float> mLastPlayTimes;
};
