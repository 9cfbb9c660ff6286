// An instrument: one or more layers that sound together for each note. assets/sounds/README.md tells how to write one.
#pragma once

#include "Curve.h"
#include "Filter.h"

#include <map>
#include <string>
#include <vector>

struct Note {
    double start, length; // seconds
    float pitch;          // semitones, 60 is the middle C
    float strength;       // 1 is normal; stronger notes are brighter too
};

struct Partial {
    float ratio, level, seconds; // seconds until it has faded by 60 dB
};

struct Layer {
    enum Source { Struck, Plucked, Tone, Noise } source;
    std::vector<Partial> partials; // struck and tone
    float bright = 0, pick = 0;    // plucked: how sharp the finger, and where on the string it pulls

    float level, delay, attack, decay, release, pan;
    float transpose, vibrato;
    Curve bend;       // semitones
    Curve filters[3]; // hertz, for Low, High and Band
    float q;
};

class Instrument {
public:
    void AddLayer(Line line);
    const std::vector<Layer>& GetLayers() const { return mLayers; }

private:
    std::vector<Layer> mLayers;
};

// One layer of one note, from its first sample until it can't be heard any more. The seed colours its noise.
std::vector<float> Render(const Layer& layer, const Note& note, unsigned seed);

float FromDecibels(float decibels);
float FadeFactor(float seconds); // what a level is multiplied with at each sample to fall by 60 dB in that time
