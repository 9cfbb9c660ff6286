// Random numbers that are the same on every machine for the same seed.
//
// The rules of the game and its looks draw from different streams, so that a new sparkle never changes how a game goes.
#pragma once

#include <cstdint>

class Random {
public:
    explicit Random(std::uint64_t seed = 0) : mState(seed) {}

    int Range(int from, int to);       // `from` or more, but less than `to`; `from` if there is no such number
    float Range(float from, float to); // `from` or more, and hardly ever `to` itself
    std::uint64_t GetState() const { return mState; }

private:
    std::uint64_t Next();

    std::uint64_t mState;
};

// The stream for what can only be seen or heard.
Random& LookRandom();

// Every stream of the rules begins with a seed from here. Each is different, and all follow from the first, which the
// host draws at random; a test or a developer's script sets it, and gets the same game again.
std::uint64_t TakeSeed();
void SetFirstSeed(std::uint64_t seed); // LookRandom begins anew, too
