/*
 * Checks a piece of music against a few rules of composition and ends the program with an error if
 * it breaks one. The notes of the tracks are first spread over beats and bars; clashes, notes
 * foreign to their chord and repeated bars are found in these. The checks of the melody go back to
 * the recipe's notes and work out which of them sound on top. Complaints go to stderr and clear
 * one shared flag, and the checks run on after a fault, so a single run lists them all.
 */
#include "Counterpoint.h"

#include <fmt/core.h>

#include <algorithm>
#include <cmath>
#include <cstdlib>
#include <iterator>
#include <limits>
#include <set>
#include <tuple>

namespace {

class Examiner {
public:
    Examiner(const Recipe& recipe, std::string file)
        : mRecipe(recipe), mFile(std::move(file)), mBeats(std::size_t(std::lround(recipe.length / recipe.beat))) {}

    bool IsClean() {
        // Examine and FindRepeats read what Take collects, so all tracks must be taken before
        // either runs.
        for (const auto& [name, track] : mRecipe.tracks) Take(name, track);
        for (std::size_t beat = 0; beat < mBeats; ++beat) Examine(beat);
        FindRepeats();
        FindOctaves();
        CountSteps();
        return mIsClean;
    }

private:
    struct Heard {
        // Points to the name inside the recipe. Examine tells tracks apart by this address, so a
        // copy of the name wouldn't do.
        const std::string* track;
        int pitch;
        bool isLong;
    };
    // The notes of a bar, with their times in 48ths of a beat: two bars with the same notes are the same.
    using Bar = std::set<std::tuple<std::string, int, int, int, int>>;

    void Take(const std::string& name, const Track& track);
    void Examine(std::size_t beat);
    void FindRepeats();
    std::vector<Note> GetMelody() const;
    std::vector<int> GetPitches(const std::vector<Note>& notes) const;
    void FindOctaves();
    void CountSteps();
    template <class... Args>
    void Complain(std::size_t beat, fmt::format_string<Args...> text, Args&&... args) {
        // Beats are counted from 0 inside and from 1 in messages: with four beats to a bar, beat 9
        // is bar 3, beat 2.
        const auto beats = std::size_t(mRecipe.beats);
        fmt::print(stderr, "{}: bar {}, beat {}: {}\n", mFile, beat / beats + 1, beat % beats + 1,
                   fmt::format(text, std::forward<Args>(args)...));
        mIsClean = false;
    }

    const Recipe& mRecipe;
    const std::string mFile;
    // Must stay above mHeard and mBars, which are set up in the order of declaration and take
    // their sizes from it.
    const std::size_t mBeats;
    std::vector<std::vector<Heard>> mHeard = std::vector<std::vector<Heard>>(mBeats);
    // Rounded up, so an unfinished last bar has a place too: 10 beats of 4 to a bar make 3 bars.
    std::vector<Bar> mBars = std::vector<Bar>((mBeats + std::size_t(mRecipe.beats) - 1) / std::size_t(mRecipe.beats));
    bool mIsClean = true;
};

// Notes for all the beats on which they begin or are held. Those of a strummed chord begin a little later.
void Examiner::Take(const std::string& name, const Track& track) {
    // In beats: how late a note may come and still belong to the same stroke. The 0.01 makes up
    // for rounding where nothing is strummed.
    const double strum = 4 * track.strum / mRecipe.beat + 0.01;
    for (auto note = track.notes.begin(); note != track.notes.end(); ++note) {
        // The end is drawn in a little, so that a note of one beat from beat 0 ends at 0.94
        // without a strum and isn't heard on beat 1.
        const double start = note->start / mRecipe.beat, end = start + note->length / mRecipe.beat - strum - 0.05;
        const auto bar = std::size_t(start + 0.01) / std::size_t(mRecipe.beats);
        // Tracks without pitch are noted here as well, before they are left out below, so a
        // different drum part is enough to make bars differ. Notes must begin within the length of
        // the recipe, or there is no bar for them.
        mBars[bar].emplace(name, std::lround((start - double(bar) * mRecipe.beats) * 48), int(note->pitch),
                           std::lround((end - start) * 48), std::lround(note->strength * 10));
        if (!track.hasPitch) continue;
        // Skips the other notes of the same chord, which would otherwise seem to follow at once.
        // It needs the notes in order of their start.
        const auto next = std::find_if(note, track.notes.end(),
                                       [&](const Note& other) { return other.start / mRecipe.beat > start + strum; });
        const double rest = next == track.notes.end() ? double(mBeats) : next->start / mRecipe.beat;
        // A note at 2.005 belongs to beat 2, but one at 2.5 counts from beat 3, and only if it is
        // still held there.
        const double first = std::floor(start) + (start - std::floor(start) < strum ? 0 : 1);
        for (auto beat = std::size_t(first); beat < mBeats && double(beat) < end; ++beat)
            mHeard[beat].push_back({&name, int(note->pitch), rest - start > 0.95});
    }
}

// Steps above the root that a note may rest on: not the fourth over a major third, nor the sixth over a minor one.
static bool IsInScale(const Chord& chord, int pitch) {
    const auto above = [&](int semitones) {
        return std::ranges::any_of(chord.tones, [&](int tone) { return (tone - chord.root - semitones) % 12 == 0; });
    };
    // The remainder of a negative number is negative in C++, so 12 is added: two semitones below
    // the root is -2 and becomes step 10.
    const int step = ((pitch - chord.root) % 12 + 12) % 12;
    if (above(step) || (pitch - chord.bass) % 12 == 0) return true;
    static constexpr int major[] = {2, 7, 9, 10, 11}, minor[] = {2, 5, 7, 9, 10}, open[] = {2, 7, 9, 10};
    const auto has = [&](const auto& steps) { return std::ranges::find(steps, step) != std::end(steps); };
    return above(4) ? has(major) : above(3) ? has(minor) : has(open);
}

void Examiner::Examine(std::size_t beat) {
    const std::vector<Heard>& heard = mHeard[beat];
    for (auto one = heard.begin(); one != heard.end(); ++one)
        for (auto other = one + 1; other != heard.end(); ++other) {
            // Catches a semitone and the same with octaves between, such as 60 and 73, but not a
            // major seventh, which is 11 apart.
            const int apart = std::abs(one->pitch - other->pitch);
            if (one->track != other->track && apart % 12 == 1)
                Complain(beat, "{} ({}) and {} ({}) rub against each other", *one->track, GetPitchName(one->pitch),
                         *other->track, GetPitchName(other->pitch));
        }
    // Chords are filed by their time in bars, and the one before the next is still in force. The
    // 0.001 lets a chord that begins on this very beat count despite rounding. Before the first
    // chord there is nothing to compare with.
    const auto next = mRecipe.chords.upper_bound(double(beat) / mRecipe.beats + 0.001);
    if (next == mRecipe.chords.begin()) return;
    for (const Heard& note : heard)
        if (note.isLong && !IsInScale(std::prev(next)->second, note.pitch))
            Complain(beat, "{} rests on {}, which its chord hasn't", *note.track, GetPitchName(note.pitch));
}

void Examiner::FindRepeats() {
    // Any four bars in a row are compared with the four before, not just those at the start of a
    // phrase. Empty bars are equal too, so eight silent ones are a repeat.
    for (std::size_t bar = 4; bar + 4 <= mBars.size(); ++bar)
        if (std::equal(mBars.begin() + long(bar), mBars.begin() + long(bar) + 4, mBars.begin() + long(bar) - 4))
            Complain(bar * std::size_t(mRecipe.beats), "four bars begin that are the four before them");
}

// The melody is whatever sounds highest of the parts that are written note by note. Parts that take their tones from
// the chords only accompany.
std::vector<Note> Examiner::GetMelody() const {
    std::vector<Note> written, melody;
    for (const auto& [name, track] : mRecipe.tracks)
        if (track.hasPitch && !track.lowest) written.insert(written.end(), track.notes.begin(), track.notes.end());
    std::ranges::sort(written, {}, &Note::start);
    std::ranges::copy_if(written, std::back_inserter(melody), [&](const Note& note) {
        // Only the moment just after a note begins decides. A higher note that enters later
        // doesn't take it out of the melody, nor does one that is just ending.
        const double now = note.start + 0.02;
        return std::ranges::none_of(written, [&](const Note& other) {
            return other.pitch > note.pitch && other.start < now && other.start + other.length > now;
        });
    });
    return melody;
}

// The pitch at each beat, 0 in a rest.
std::vector<int> Examiner::GetPitches(const std::vector<Note>& notes) const {
    std::vector<int> pitches(mBeats);
    for (const Note& note : notes)
        for (auto beat = std::size_t(std::ceil(note.start / mRecipe.beat - 0.01));
             beat < mBeats && double(beat) * mRecipe.beat + 0.02 < note.start + note.length; ++beat)
            pitches[beat] = int(note.pitch);
    return pitches;
}

// Melody and bass that go the same way in octaves sound like one voice.
void Examiner::FindOctaves() {
    const auto low = mRecipe.tracks.find("low");
    if (low == mRecipe.tracks.end()) return;
    const std::vector<int> tune = GetPitches(GetMelody()), bass = GetPitches(low->second.notes);
    const auto isOctave = [&](std::size_t beat) {
        return tune[beat] && bass[beat] && (tune[beat] - bass[beat]) % 12 == 0;
    };
    // Held notes make the product 0 and are let through. If the melody goes from 72 to 74 and the
    // bass from 48 to 50, it is 2 * 2, and that is a fault.
    for (std::size_t beat = 1; beat < mBeats; ++beat)
        if (isOctave(beat - 1) && isOctave(beat) && (tune[beat] - tune[beat - 1]) * (bass[beat] - bass[beat - 1]) > 0)
            Complain(beat, "from {} to {}, melody and bass go in octaves", GetPitchName(tune[beat - 1]),
                     GetPitchName(tune[beat]));
}

// Nobody hums broken chords: one move in four goes to the next note of the scale, or more.
void Examiner::CountSteps() {
    const std::vector<Note> melody = GetMelody();
    int steps = 0, moves = 0;
    for (std::size_t i = 1; i < melody.size(); ++i) {
        const int move = std::abs(int(melody[i].pitch) - int(melody[i - 1].pitch));
        moves += move > 0;
        // Steps are one or two semitones, and repeated notes are no moves. Three steps in 12 moves
        // are enough, two aren't, and a melody without any move passes.
        steps += move == 1 || move == 2;
    }
    if (4 * steps >= moves) return;
    // This is about the whole melody and has no beat to name, so it does without Complain and must
    // clear the flag itself.
    fmt::print(stderr, "{}: only {} of {} moves of the melody are steps\n", mFile, steps, moves);
    mIsClean = false;
}

} // namespace

void CheckMusic(const Recipe& recipe, const std::string& file) {
    // Returns only if there was nothing to complain about; otherwise the whole program ends here
    // with status 1.
    if (!Examiner(recipe, file).IsClean()) std::exit(1);
}
