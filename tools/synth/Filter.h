// One filter for all uses: a state-variable filter that stays steady while its frequency moves.
#pragma once

#include <cmath>
#include <numbers>

constexpr int Rate = 44100; // samples a second

class Filter {
public:
    enum Kind { Low, High, Band, Shelf };

    // Leaves the filter's memory alone, so the frequency can be set again between samples. q must
    // not be 0.
    void Set(Kind kind, float hertz, float q, float decibels = 0) {
        // Half of the decibels, so gain * gain is the whole boost.
        const float gain = std::pow(10.f, decibels / 40);
        // The tangent has its pole at half the rate; the limit of 19845 Hz stays below it.
        mG = std::tan(std::numbers::pi_v<float> * std::fmin(hertz, 0.45f * Rate) / Rate);
        if (kind == Shelf) mG *= std::sqrt(gain);
        mK = 1 / q;
        switch (kind) {
            case Low: mDry = 0, mBand = 0, mLow = 1; break;
            case High: mDry = 1, mBand = -mK, mLow = -1; break;
            case Band: mDry = 0, mBand = mK, mLow = 0; break;
            // Low notes come out as gain² + (1 - gain²) = 1, high ones as gain².
            case Shelf: mDry = gain * gain, mBand = mK * (1 - gain) * gain, mLow = 1 - gain * gain; break;
        }
    }

    float operator()(float input) {
        const float a = 1 / (1 + mG * (mG + mK));
        const float v3 = input - mSecond;
        const float band = a * (mFirst + mG * v3);
        const float low = mSecond + mG * band;
        mFirst = 2 * band - mFirst;
        mSecond = 2 * low - mSecond;
        return mDry * input + mBand * band + mLow * low;
    }

private:
    float mG = 0, mK = 1, mDry = 1, mBand = 0, mLow = 0;
    // Carried from sample to sample, so each signal needs a filter of its own.
    float mFirst = 0, mSecond = 0;
};
