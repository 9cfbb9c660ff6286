// The numbers are brought into their ranges here, because the standard library does it differently on each system.
#include "engine/base/Random.h"

std::uint64_t Random::Next() { // splitmix64
    std::uint64_t z = mState += 0x9e3779b97f4a7c15;
    z = (z ^ (z >> 30)) * 0xbf58476d1ce4e5b9;
    z = (z ^ (z >> 27)) * 0x94d049bb133111eb;
    return z ^ (z >> 31);
}

int Random::Range(int from, int to) {
    if (to <= from) return from;
    const std::uint64_t span = std::int64_t{to} - from;
    return int(from + std::int64_t(((Next() >> 32) * span) >> 32));
}

float Random::Range(float from, float to) { return from + (to - from) * float(Next() >> 40) * 0x1p-24f; }

Random& LookRandom() {
    static Random random(1);
    return random;
}

static std::uint64_t& GetNextSeed() {
    static std::uint64_t next = 1;
    return next;
}

std::uint64_t TakeSeed() { return GetNextSeed()++; }

void SetFirstSeed(std::uint64_t seed) {
    GetNextSeed() = seed;
    LookRandom() = Random(seed);
}
