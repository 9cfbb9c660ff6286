/*
 * Builds the layers of an instrument from lines of a recipe. AddLayer takes the named settings out
 * of a line first, and the words that remain must be the partials, which ReadPartial reads for
 * struck layers.
 */
#include "Instrument.h"

#include <sstream>

// For amplitudes, not power: -20 dB is 0.1 and -6 dB about 0.5.
float FromDecibels(float decibels) { return std::pow(10.f, decibels / 20); }

// "1:0:0.8" is ratio, decibels and seconds.
static Partial ReadPartial(const Line& line, const std::string& text) {
    std::istringstream fields(text);
    std::vector<float> values;
    for (std::string field; std::getline(fields, field, ':');) values.push_back(line.Number(field));
    if (values.size() != 3) line.Fail("a partial reads RATIO:DECIBELS:SECONDS, not " + text);
    return {values[0], FromDecibels(values[1]), values[2]};
}

// The line is a copy because reading uses up its words; the first must be one of the four sources,
// or at() throws.
void Instrument::AddLayer(Line line) {
    static const std::map<std::string, Layer::Source> sources{
        {"struck", Layer::Struck}, {"plucked", Layer::Plucked}, {"tone", Layer::Tone}, {"noise", Layer::Noise}};
    Layer layer{};
    layer.source = sources.at(line.words[0]);
    line.words.erase(line.words.begin());

    layer.level = FromDecibels(line.Take("level", 0));
    layer.delay = line.Take("delay", 0);
    layer.attack = line.Take("attack", 0.001f);
    layer.decay = line.Take("decay", 0);
    layer.release = line.Take("release", 0);
    layer.pan = line.Take("pan", 0);
    layer.transpose = line.Take("transpose", 0);
    layer.vibrato = line.Take("vibrato", 0);
    layer.bright = line.Take("bright", 0.5f);
    layer.pick = line.Take("pick", 0.2f);
    layer.q = line.Take("q", 0.7f);
    if (const auto text = line.Take("bend"); !text.empty()) layer.bend = Curve(line, text);
    for (const auto kind : {Filter::Low, Filter::High, Filter::Band}) {
        // Indexed by kind, so the order must be that of Low, High and Band in Filter.
        static const char* names[] = {"low", "high", "band"};
        if (const auto text = line.Take(names[kind]); !text.empty()) layer.filters[kind] = Curve(line, text);
    }

    const bool hasPartials = layer.source == Layer::Struck || layer.source == Layer::Tone;
    // Fails in two cases: partials are needed and no word is left, or none are needed and a word
    // is left over, such as a misspelt setting.
    if (hasPartials == line.words.empty())
        line.Fail(hasPartials ? "partials are missing" : "unknown: " + line.words[0]);
    for (const auto& word : line.words) {
        if (layer.source == Layer::Struck) layer.partials.push_back(ReadPartial(line, word));
        else layer.partials.push_back({float(layer.partials.size() + 1), line.Number(word), 0});
    }
    if (layer.source == Layer::Noise && !layer.decay && !layer.release) line.Fail("a noise needs a decay or a release");
    mLayers.push_back(std::move(layer));
}
