// Turns the words of a bar into notes: "E5 . (G5 A5) -".
#pragma once

#include "Harmony.h"
#include "Instrument.h"
#include "Text.h"

#include <map>
#include <string>
#include <vector>

using Bars = std::vector<std::vector<std::string>>;

using Chords = std::map<double, Chord>; // each from so many bars after the start of the song

// How time runs in a recipe.
struct Time {
    double bar = 1;     // seconds
    int beats = 1;      // in a bar
    double swing = 0.5; // where the second half of a beat begins
    double SecondsAt(double bars) const;
};

struct Track {
    const Instrument* instrument = nullptr;
    float level = 1, pan = 0, room = 0;
    int lowest = 0;  // chord tones are counted from here
    float strum = 0; // seconds between the notes of a chord
    std::vector<Note> notes;
};

class Score {
public:
    // Chords may be missing; then there are none to refer to.
    Score(const Line& line, const Time& time, const Chords* chords, Track& track)
        : mLine(line), mTime(time), mChords(chords), mTrack(track) {}

    void Play(const Bars& bars, double begin, std::size_t count); // again from the front when there are fewer

private:
    using Words = std::vector<std::string>;

    void PlaySpan(const Words& words, double from, double length);
    void PlayWord(std::string word, double from, double length);
    std::vector<int> FindPitches(const std::string& word);

    const Line& mLine;
    const Time& mTime;
    const Chords* const mChords;
    Track& mTrack;
    double mNow = 0;       // bars from the start of the song
    std::size_t mHeld = 0; // the notes from here on can still be held
};
