// Random numbers that are the same on every machine for the same seed.
//
// Rules and looks draw from streams of their own, so that a new sparkle never changes a game.
#pragma once

#include <cstdint>

class Random {
public:
    explicit Random(std::uint64_t seed = 0) : mState(seed) {}

    int Range(int from, int to);       // from up to to - 1; from when there is nothing between
    float Range(float from, float to); // from up to, but hardly ever, to
    std::uint64_t GetState() const { return mState; }

private:
    std::uint64_t Next();

    std::uint64_t mState;
};

// For what only looks or sounds.
Random& LookRandom();

// Every stream of the rules begins with a seed from here. Each is different, and all follow from the first, which the
// host draws at random; a test or a developer's script sets it, and gets the same game again.
std::uint64_t TakeSeed();
void SetFirstSeed(std::uint64_t seed); // begins LookRandom anew, too
