/*
 * Lays the words of each bar out in time and appends the resulting notes to the track. Play hands
 * over one bar at a time, PlaySpan divides it among its words and calls itself for parentheses,
 * and PlayWord turns a single word into notes with the pitches from FindPitches. Positions are
 * counted in bars until SecondsAt converts them. The index of the last played notes is kept
 * between words, so that a later word can lengthen them.
 */
#include "Score.h"

#include <algorithm>
#include <cmath>
#include <sstream>

// With 4 beats, a bar of 2 seconds and a swing of 2/3, position 0.125 is half a beat and lands at
// 0.333 seconds instead of 0.25. The tiny addition keeps a beat that rounding left just short from
// counting as the one before.
double Time::SecondsAt(double bars) const {
    const double beat = std::floor(bars * beats + 1e-9), part = bars * beats - beat;
    const double swung = part < 0.5 ? part * 2 * swing : swing + (part - 0.5) * 2 * (1 - swing);
    return (beat + swung) * bar / beats;
}

void Score::Play(const Bars& bars, double begin, std::size_t count) {
    // A "-" at the very beginning must not lengthen notes from an earlier call.
    mHeld = mTrack.notes.size();
    for (std::size_t i = 0; i < count; ++i) PlaySpan(bars[i % bars.size()], begin + double(i), 1);
}

// Words share their span evenly; what stands in parentheses shares the place of one word.
void Score::PlaySpan(const Words& words, double from, double length) {
    std::vector<Words> places;
    int depth = 0;
    for (const auto& word : words) {
        if (word == ")" && --depth < 0) mLine.Fail("a parenthesis closes that never opened");
        if (depth == 0 && word != ")") places.emplace_back();
        // The outermost ")" is dropped but inner ones stay for the next call. "E5 . ( G5 A5 ) -"
        // makes four places, and G5 and A5 get an eighth of the bar each.
        if (depth > 0 || word != ")") places.back().push_back(word);
        if (word == "(") ++depth;
    }
    if (depth) mLine.Fail("a parenthesis never closes");
    const double share = length / double(places.size());
    for (const auto& place : places) {
        if (place[0] == "(") PlaySpan({place.begin() + 1, place.end()}, from, share);
        else PlayWord(place[0], from, share);
        from += share;
    }
}

void Score::PlayWord(std::string word, double from, double length) {
    const double start = mTime.SecondsAt(from), seconds = mTime.SecondsAt(from + length) - start;
    if (word == "-") {
        for (std::size_t i = mHeld; i < mTrack.notes.size(); ++i) mTrack.notes[i].length += seconds;
        return;
    }
    // Set before the rest returns, so that a "-" after "." finds nothing to lengthen.
    mHeld = mTrack.notes.size();
    if (word == ".") return;
    float strength = 1;
    // Marks add up: "E5!!" has strength 1.96. The first character always stays.
    for (; word.size() > 1 && (word.back() == '!' || word.back() == ','); word.pop_back())
        strength *= word.back() == '!' ? 1.4f : 0.6f;
    mNow = from;
    double later = 0;
    for (const int pitch : FindPitches(word)) {
        mTrack.notes.push_back({start + later, seconds, float(pitch), strength});
        later += mTrack.strum;
    }
}

// A note, several joined by "+", "x" for what has one pitch only, or tones of the chord: "1" for the lowest in the
// track's range, "2" for the next…, "r" for its bass, "f" for the fifth above it, "*" for four tones at once.
std::vector<int> Score::FindPitches(const std::string& word) {
    std::vector<int> pitches;
    std::istringstream names(word);
    for (std::string name; std::getline(names, name, '+');) {
        if (const auto pitch = ReadPitch(name)) pitches.push_back(*pitch);
        else if (name == "x") pitches.push_back(72);
        else {
            if (!mChords) mLine.Fail("there are no chords here to take a tone from");
            // The last chord that begins at or before now. One must exist, or there is nothing to
            // step back to.
            const Chord& chord = std::prev(mChords->upper_bound(mNow + 1e-9))->second;
            const int bass = AtOrAbove(mTrack.lowest, chord.bass);
            if (name == "r") pitches.push_back(bass);
            else if (name == "f") pitches.push_back(AtOrAbove(bass, chord.GetFifth()));
            else if (name == "*")
                for (int i = 0; i < 4; ++i) pitches.push_back(chord.ToneFrom(mTrack.lowest, i));
            else if (name.size() == 1 && name[0] >= '1' && name[0] <= '9')
                pitches.push_back(chord.ToneFrom(mTrack.lowest, name[0] - '1'));
            else mLine.Fail("\"" + name + "\" is no note");
        }
    }
    return pitches;
}
