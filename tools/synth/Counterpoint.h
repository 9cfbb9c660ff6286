// What a composer would strike out of a piece of music: two parts a semitone apart on a beat, a long note outside its
// chord's scale, four bars that are the four before them once more, octaves between melody and bass, and a melody that
// only breaks chords.
#pragma once

#include "Recipe.h"

void CheckMusic(const Recipe& recipe, const std::string& file); // ends the program when there is anything
