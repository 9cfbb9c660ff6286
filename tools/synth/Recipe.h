// A recipe: tracks of notes, ready to be rendered. assets/sounds/README.md tells how to write one.
#pragma once

#include "Score.h"

#include <map>
#include <string>

struct Recipe {
    double length = 0; // seconds; music loops there
    double beat = 1;   // seconds
    int beats = 1;     // in a bar
    int steps = 1;     // of a chain
    float level = 0;   // decibels above its class
    Chords chords;
    std::map<std::string, Track> tracks;
};

using Instruments = std::map<std::string, Instrument>;

// Reads a recipe, and the instruments that it brings along. A file of instruments only is a recipe without notes.
Recipe ReadRecipe(const std::string& file, Instruments& instruments);
