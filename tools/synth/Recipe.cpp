/*
 * Turns the text of a recipe into tracks, chords and a length. ReadLine sends each line on by its
 * first word and only gathers: instruments go into the caller's map, bars into sections. Once all
 * lines are read, Play goes through the song word by word, placing the chords and letting a Score
 * write the notes of each track. Positions count in bars until Read turns the end into seconds, so
 * a tempo line holds for the whole piece wherever it stands.
 */
#include "Recipe.h"

#include <algorithm>
#include <sstream>
#include <utility>

class RecipeReader {
public:
    explicit RecipeReader(Instruments& instruments) : mInstruments(instruments) {}

    Recipe Read(const std::string& file) {
        const auto lines = ReadLines(file);
        for (const Line& line : lines) ReadLine(line);
        // Bars without a song line still need one word to be played. A file with instruments alone
        // has no sections and plays nothing.
        if (mSong.empty() && !mSections.empty()) mSong = {""};
        double begin = 0;
        for (const auto& names : mSong) begin = Play(names, begin, lines.back());
        mRecipe.length = mTime.SecondsAt(begin);
        mRecipe.beats = mTime.beats;
        mRecipe.beat = mTime.bar / mTime.beats;
        // Empties the reader's recipe, so a reader serves for one file.
        return std::move(mRecipe);
    }

private:
    struct Part {
        // Kept to name the place when a chord or note turns out wrong during playing.
        Line line;
        Bars bars;
    };
    using Section = std::map<std::string, Part>; // by track

    void ReadLine(Line line);
    void AddTrack(Line line);
    void AddBars(const Line& line);
    void PlaceChords(const Part& chords, double begin, std::size_t bars);
    double Play(const std::string& names, double begin, const Line& line);

    Instruments& mInstruments;
    // Points into the map, whose entries stay where they are when others are added.
    Instrument* mInstrument = nullptr; // that layers are added to
    std::map<std::string, Section> mSections;
    std::string mSection;
    std::vector<std::string> mSong;
    Time mTime;
    Recipe mRecipe;
};

void RecipeReader::ReadLine(Line line) {
    const std::string word = line.words[0];
    const auto value = [&](std::size_t i) {
        if (line.words.size() <= i) line.Fail("\"" + word + "\" lacks its value");
        return line.words[i];
    };
    // Starts afresh when the name exists, so a recipe can replace an instrument read earlier.
    // Layers go to it until the next instrument line.
    if (word == "instrument") mInstrument = &(mInstruments[value(1)] = {});
    else if (word == "struck" || word == "plucked" || word == "tone" || word == "noise") {
        if (!mInstrument) line.Fail("this layer belongs to no instrument");
        mInstrument->AddLayer(line);
    } else if (word == "bar") mTime.bar = line.Number(value(1));
    else if (word == "tempo") {
        mTime.beats = int(line.Number(value(2)));
        // Needs the beats set just above: tempo 120 4 makes a bar of 60 * 4 / 120 = 2 seconds.
        mTime.bar = 60 * mTime.beats / line.Number(value(1));
    } else if (word == "swing") mTime.swing = line.Number(value(1));
    else if (word == "level") mRecipe.level = line.Number(value(1));
    else if (word == "chain") mRecipe.steps = int(line.Number(value(1)));
    else if (word == "track") AddTrack(line);
    else if (word == "section") mSection = value(1);
    else if (word == "song") mSong.insert(mSong.end(), line.words.begin() + 1, line.words.end());
    else AddBars(line);
}

// track NAME INSTRUMENT level -6 pan 0.3 room 0.2 from G3 strum 0.02
void RecipeReader::AddTrack(Line line) {
    if (line.words.size() < 3) line.Fail("a track needs a name and an instrument");
    const std::string name = line.words[1], instrument = line.words[2];
    line.words.erase(line.words.begin(), line.words.begin() + 3);
    const auto found = mInstruments.find(instrument);
    if (found == mInstruments.end()) line.Fail("there is no instrument " + instrument);

    Track track;
    // The track points into the instruments, so their map must outlive the recipe.
    track.instrument = &found->second;
    track.level = FromDecibels(line.Take("level", 0));
    track.pan = line.Take("pan", 0);
    track.room = line.Take("room", 0);
    track.strum = line.Take("strum", 0);
    if (const auto from = line.Take("from"); !from.empty()) {
        const auto pitch = ReadPitch(from);
        if (!pitch) line.Fail("\"" + from + "\" is no note");
        track.lowest = *pitch;
    }
    // Whatever the settings above haven't taken is a mistake in the line.
    if (!line.words.empty()) line.Fail("unknown: " + line.words[0]);
    mRecipe.tracks[name] = track;
}

// NAME | C5 . E5 . | % |
void RecipeReader::AddBars(const Line& line) {
    const std::string& name = line.words[0];
    if (name != "chords" && !mRecipe.tracks.contains(name)) {
        if (!mInstruments.contains(name)) line.Fail("\"" + name + "\" is neither a track nor an instrument");
        // An instrument can be played without a track line; it then gets a track of its own name
        // with default settings.
        mRecipe.tracks[name].instrument = &mInstruments.at(name);
    }
    // A further line of the same name in this section adds its bars to the first.
    Part& part = mSections[mSection].try_emplace(name, Part{line, {}}).first->second;
    std::string text;
    for (std::size_t i = 1; i < line.words.size(); ++i) {
        for (const char letter : line.words[i]) {
            // Sets these signs apart as words, so "C5|(E5" reads like "C5 | ( E5".
            const bool stands = letter == '|' || letter == '(' || letter == ')';
            text += stands ? std::string{' ', letter, ' '} : std::string{letter};
        }
        text += ' ';
    }
    std::istringstream words(text);
    std::vector<std::string> bar;
    const auto finish = [&] {
        // Bars at the beginning and end of the line, or two in a row, make no empty bar: "| C5 . |
        // % |" gives two bars, the second a copy of the first.
        if (bar.empty()) return;
        if (bar[0] == "%") {
            if (part.bars.empty()) line.Fail("there is no bar before this % to repeat");
            bar = part.bars.back();
        }
        part.bars.push_back(std::exchange(bar, {}));
    };
    for (std::string word; words >> word;) {
        if (word == "|") finish();
        else bar.push_back(word);
    }
    // The last bar needs no closing sign.
    finish();
}

// The chords of a bar share it evenly.
void RecipeReader::PlaceChords(const Part& chords, double begin, std::size_t bars) {
    for (std::size_t i = 0; i < bars; ++i) {
        // Fewer bars of chords than the section has start over from their first.
        const auto& names = chords.bars[i % chords.bars.size()];
        for (std::size_t k = 0; k < names.size(); ++k) {
            const auto chord = ReadChord(names[k]);
            if (!chord) chords.line.Fail("\"" + names[k] + "\" is no chord");
            // The key is a place in bars: with begin 8, the two chords of the second bar stand at
            // 9 and 9.5.
            mRecipe.chords[begin + double(i) + double(k) / double(names.size())] = *chord;
        }
    }
}

// Plays one word of the song: a section, or several at once, such as "verse+flute".
double RecipeReader::Play(const std::string& names, double begin, const Line& line) {
    std::vector<const Section*> sections;
    const Part* chords = nullptr;
    std::size_t bars = 0;
    std::istringstream list(names + '+');
    for (std::string name; std::getline(list, name, '+');) {
        const auto found = mSections.find(name);
        if (found == mSections.end()) line.Fail("there is no section " + name);
        sections.push_back(&found->second);
        for (const auto& [track, part] : found->second) {
            // The longest part, chords included, sets the length of all sections played together.
            bars = std::max(bars, part.bars.size());
            // If several of the sections have chords, those of the last one named are used for
            // all.
            if (track == "chords") chords = &part;
        }
    }
    // Before any Score, because each one is handed these chords. Without chords it gets a null
    // pointer.
    if (chords) PlaceChords(*chords, begin, bars);
    for (const Section* section : sections)
        for (const auto& [track, part] : *section)
            if (track != "chords")
                Score(part.line, mTime, chords ? &mRecipe.chords : nullptr, mRecipe.tracks.at(track))
                    .Play(part.bars, begin, bars);
    // Where the next word of the song begins.
    return begin + double(bars);
}

Recipe ReadRecipe(const std::string& file, Instruments& instruments) { return RecipeReader(instruments).Read(file); }
