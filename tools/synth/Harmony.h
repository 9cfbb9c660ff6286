// Note names, chords, and the five notes that every effect keeps to, so that effects fit any music of the game.
#pragma once

#include <optional>
#include <string>
#include <vector>

struct Chord {
    int bass = 0, root = 0; // semitones above a C
    std::vector<int> tones; // the same, in the order of the chord: root, third, fifth…

    // The tones from a pitch upwards; number 0 is the first at or above it.
    int ToneFrom(int lowest, int number) const;
    int GetFifth() const; // above its bass, or above its root where that one doesn't belong to it
};

std::optional<int> ReadPitch(const std::string& name);   // "C4" is 60, "F#3", "Bb5"
std::optional<Chord> ReadChord(const std::string& name); // "C", "Am7", "Fmaj7", "G7sus4", "C/E"

int StepUp(int pitch, int steps);        // along the scale C D E G A
int AtOrAbove(int lowest, int semitone); // the lowest such note that isn't below
