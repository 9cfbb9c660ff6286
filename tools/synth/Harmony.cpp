/*
 * Turns the names of notes and chords into semitones and finds the pitches that fit them.
 * ReadPitch and ReadChord both let TakeNote eat the letter at the front and judge what is left of
 * the name; a name they can't read gives nullopt, and the caller reports it. AtOrAbove moves a
 * semitone into the octave over a given pitch, which ToneFrom builds on.
 */
#include "Harmony.h"

#include <algorithm>
#include <cstring>
#include <map>

constexpr int Scale[] = {0, 2, 4, 7, 9};

// Reads a letter with its sharp or flat and takes it off the name.
static std::optional<int> TakeNote(std::string& name) {
    static constexpr int semitones[] = {9, 11, 0, 2, 4, 5, 7}; // A to G
    if (name.empty() || name[0] < 'A' || name[0] > 'G') return std::nullopt;
    int note = semitones[name[0] - 'A'];
    name.erase(0, 1);
    if (!name.empty() && (name[0] == '#' || name[0] == 'b')) {
        note += name[0] == '#' ? 1 : -1;
        name.erase(0, 1);
    }
    // Not wrapped into the octave: Cb is -1, so that Cb4 becomes 59, the same key as B3.
    return note;
}

std::optional<int> ReadPitch(const std::string& text) {
    std::string name = text;
    const auto note = TakeNote(name);
    if (!note || name.size() != 1 || name[0] < '0' || name[0] > '9') return std::nullopt;
    // Octave 4 starts at 12 * 5 = 60. Just one digit is allowed, so octaves go from 0 to 9.
    return *note + 12 * (name[0] - '0' + 1);
}

std::optional<Chord> ReadChord(const std::string& text) {
    static const std::map<std::string, std::vector<int>> kinds{{"", {0, 4, 7}},
                                                               {"m", {0, 3, 7}},
                                                               {"7", {0, 4, 7, 10}},
                                                               {"m7", {0, 3, 7, 10}},
                                                               {"maj7", {0, 4, 7, 11}},
                                                               {"6", {0, 4, 7, 9}},
                                                               {"sus4", {0, 5, 7}},
                                                               {"sus2", {0, 2, 7}},
                                                               {"7sus4", {0, 5, 7, 10}},
                                                               {"add9", {0, 4, 7, 14}},
                                                               {"m9", {0, 3, 7, 10, 14}},
                                                               {"9", {0, 4, 7, 10, 14}},
                                                               {"maj9", {0, 4, 7, 11, 14}},
                                                               {"dim", {0, 3, 6}},
                                                               {"5", {0, 7}},
                                                               {"m6", {0, 3, 7, 9}}};
    std::string name = text;
    const auto slash = name.find('/');
    // Without a slash the bass is read from the whole name and so equals the root; what follows
    // its note is ignored.
    std::string bassName = slash == std::string::npos ? name : name.substr(slash + 1);
    name = name.substr(0, slash);
    // Has to come before the search in kinds, because it leaves only the kind in name: "Am7/G"
    // gives root 9, bass 7 and "m7".
    const auto root = TakeNote(name), bass = TakeNote(bassName);
    const auto kind = kinds.find(name);
    if (!root || !bass || kind == kinds.end()) return std::nullopt;
    Chord chord{*bass, *root, {}};
    for (const int interval : kind->second) chord.tones.push_back(*root + interval);
    return chord;
}

// % keeps the sign of a negative number, hence the second round: for 55 and 0, -55 % 12 is -7,
// then 5, so the result is 60.
int AtOrAbove(int lowest, int semitone) { return lowest + ((semitone - lowest) % 12 + 12) % 12; }

// For C major from 55 the sorted tones are 55, 60, 64; number 4 is the second of them an octave
// up, 72. The number must not be negative and the chord must have tones.
int Chord::ToneFrom(int lowest, int number) const {
    std::vector<int> octave;
    for (const int tone : tones) octave.push_back(AtOrAbove(lowest, tone));
    std::sort(octave.begin(), octave.end());
    const int count = int(octave.size());
    return octave[number % count] + 12 * (number / count);
}

int Chord::GetFifth() const {
    // For C/E the fifth above E would be B, which the chord lacks, so G above the root C is taken.
    const bool isTone = std::ranges::any_of(tones, [&](int tone) { return (tone - bass - 7) % 12 == 0; });
    return (isTone ? bass : root) + 7;
}

// Counts only the scale notes it passes: one step from 64 goes over 65 and 66 to 67. A pitch
// between two scale notes moves to the next one.
int StepUp(int pitch, int steps) {
    while (steps > 0) steps -= int(std::count(std::begin(Scale), std::end(Scale), ++pitch % 12));
    return pitch;
}
