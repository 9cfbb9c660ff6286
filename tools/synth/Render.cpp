// Turns one note of one layer into samples.
#include "Instrument.h"

#include <algorithm>
#include <array>
#include <random>

using Samples = std::vector<float>;

constexpr int Step = 16; // samples between two looks at what moves slowly
constexpr float MiddleC = 261.6256f;

// Multiplying by this once a sample leaves a thousandth, 60 dB less, after the given seconds. Zero
// seconds would give 0 and so silence; both callers here take 0 to mean no fade and use 1 instead.
float FadeFactor(float seconds) { return std::pow(0.001f, 1 / (seconds * Rate)); }

static float Sine(float turns) {
    constexpr int size = 4096;
    static const auto table = [] {
        std::array<float, size + 1> values;
        // One value more than size, so that the interpolation can read index + 1 in the last step
        // too.
        for (int i = 0; i <= size; ++i) values[i] = float(std::sin(2 * std::numbers::pi * i / size));
        return values;
    }();
    const float place = (turns - std::floor(turns)) * size;
    // A tiny negative turn can round up to a full 1 after the floor, which makes place 4096;
    // without the limit the read would run past the table.
    const int index = std::min(int(place), size - 1);
    return table[index] + (table[index + 1] - table[index]) * (place - index);
}

static float HertzOf(const Layer& layer, const Note& note) {
    // Pitch 60 is middle C and 12 steps double the frequency: 69 without transposition gives
    // 261.6256 * 2^(9/12), about 440 Hz.
    return MiddleC * std::exp2((note.pitch + layer.transpose - 60) / 12);
}

// Small bars and short strings fade sooner.
static float RingTime(float seconds, float hertz) { return seconds * std::pow(2 * MiddleC / hertz, 0.5f); }

static float LengthOf(const Layer& layer, const Note& note) {
    float length = 20;
    if (layer.decay) length = layer.attack + (layer.source == Layer::Plucked ? 1 : 1.2f) * layer.decay;
    if (layer.release) length = std::min(length, float(note.length) + layer.release);
    if (layer.source == Layer::Struck) {
        float longest = 0;
        for (const Partial& partial : layer.partials) longest = std::max(longest, partial.seconds);
        length = std::min(length, 1.2f * RingTime(longest, HertzOf(layer, note)));
    }
    return length;
}

static void AddPartials(Samples& samples, const Layer& layer, const Note& note) {
    const float hertz = HertzOf(layer, note);
    // Worked out once for all partials. The extra entry covers an unfinished step: 100 samples
    // need entries 0 to 6, and 100 / 16 is 6.
    std::vector<float> turns(samples.size() / Step + 1); // a sample's share of a turn, as bend and vibrato have it
    for (std::size_t i = 0; i < turns.size(); ++i) {
        const float seconds = float(i * Step) / Rate;
        float semitones = layer.bend.IsSet() ? layer.bend.At(seconds) : 0;
        // Vibrato is in hundredths of a semitone, swings 5.4 times a second and grows to its full
        // width over the first third of a second.
        semitones += layer.vibrato / 100 * std::min(seconds * 3, 1.f) * Sine(seconds * 5.4f);
        turns[i] = hertz * std::exp2(semitones / 12) / Rate;
    }
    float strength = 1; // the upper partials of a strong note are stronger still
    for (const Partial& partial : layer.partials) {
        float level = partial.level * strength, phase = 0;
        // Stands before the skip below, so each partial's share depends on its place in the list.
        // At strength 1.44 the factors run 1, 1.2, 1.44.
        strength *= std::sqrt(note.strength);
        // Close to half the sample rate a partial would fold back as a false lower tone.
        if (hertz * partial.ratio > 0.45f * Rate) continue;
        const float fade = partial.seconds ? FadeFactor(RingTime(partial.seconds, hertz)) : 1;
        for (std::size_t i = 0; i < samples.size(); ++i) {
            samples[i] += level * Sine(phase);
            phase += turns[i / Step] * partial.ratio;
            // Keeps the phase below one turn, since a float that grew with the note would lose its
            // fine steps.
            phase -= std::floor(phase);
            level *= fade;
        }
    }
}

// A string is a delay line that hears itself: its length is the pitch, and each round it loses a little brightness.
static void AddString(Samples& samples, const Layer& layer, const Note& note, std::minstd_rand& random) {
    const float hertz = HertzOf(layer, note);
    const float period = Rate / hertz - 0.5f; // the averaging below takes half a sample
    // Taking off 0.2 keeps rest between 0.2 and 1.2, away from 0, where tuning would be 1 and the
    // allpass would never settle. A period of 100.4 gives whole 100, rest 0.4 and tuning 0.43;
    // 100.1 gives 99, 1.1 and -0.05.
    const int whole = int(period - 0.2f);
    const float rest = period - whole, tuning = (1 - rest) / (1 + rest);
    // A loss for each round, not each sample: the string goes round hertz times a second.
    const float keep = std::pow(0.001f, 1 / (hertz * RingTime(layer.decay, hertz)));

    // The finger pulls the string into a triangle with some grit on it.
    Samples line(whole);
    Filter soft;
    soft.Set(Filter::Low, hertz * (2 + 14 * layer.bright * note.strength), 0.6f);
    // The second round overwrites the first. By then the filter has settled, so the line doesn't
    // begin with its start-up.
    for (int round = 0; round < 2; ++round) {
        for (int i = 0; i < whole; ++i) {
            const float place = float(i) / whole;
            const float pull = place < layer.pick ? place / layer.pick : (1 - place) / (1 - layer.pick);
            line[i] = soft(pull - 0.5f + 0.25f * (float(random()) / random.max() - 0.5f));
        }
    }
    float last = 0, allpassIn = 0, allpassOut = 0;
    for (std::size_t i = 0; i < samples.size(); ++i) {
        float& cell = line[i % whole];
        samples[i] = cell;
        const float averaged = keep * 0.5f * (cell + last);
        last = cell;
        // Delays by about rest samples without changing loudness. With whole cells and the half
        // sample of the averaging, a round lasts Rate / hertz samples.
        allpassOut = tuning * (averaged - allpassOut) + allpassIn;
        allpassIn = averaged;
        cell = allpassOut;
    }
}

static void ApplyFilters(Samples& samples, const Layer& layer) {
    for (const auto kind : {Filter::Low, Filter::High, Filter::Band}) {
        const Curve& curve = layer.filters[kind];
        if (!curve.IsSet()) continue;
        Filter filter;
        for (std::size_t i = 0; i < samples.size(); ++i) {
            // A curve that stands still is set once, at the first sample; a moving one again every
            // Step samples.
            if (i == 0 || (curve.Moves() && i % Step == 0))
                filter.Set(kind, curve.FrequencyAt(float(i) / Rate), kind == Filter::Band ? layer.q : 0.7f);
            samples[i] = filter(samples[i]);
        }
    }
}

static void ApplyEnvelope(Samples& samples, const Layer& layer, const Note& note) {
    // A plucked string already fades inside its delay line, so it gets no second decay here.
    const float fade = layer.decay && layer.source != Layer::Plucked ? FadeFactor(layer.decay) : 1;
    const float attack = layer.attack * Rate, end = float(samples.size()), release = layer.release * Rate;
    float level = layer.level * note.strength;
    for (std::size_t i = 0; i < samples.size(); ++i) {
        float gain = level;
        // The level holds during the attack and starts to decay after it, as LengthOf reckons.
        if (float(i) < attack) gain *= 0.5f - 0.5f * std::cos(std::numbers::pi_v<float> * i / attack);
        else level *= fade;
        // Counted back from the end of the samples, a straight line down to nothing.
        if (release && end - i < release) gain *= (end - i) / release;
        samples[i] *= gain;
    }
    // Whatever still rings at the end goes quietly.
    const std::size_t tail = std::min<std::size_t>(samples.size(), Rate / 50);
    for (std::size_t i = 0; i < tail; ++i) samples[samples.size() - 1 - i] *= float(i) / tail;
}

Samples Render(const Layer& layer, const Note& note, unsigned seed) {
    // The same seed gives the same samples. The generator turns a seed of 0 into 1, so without the
    // addition seeds 0 and 1 would sound alike.
    std::minstd_rand random(seed + 1);
    Samples samples(std::size_t(LengthOf(layer, note) * Rate));
    switch (layer.source) {
        case Layer::Struck:
        case Layer::Tone: AddPartials(samples, layer, note); break;
        case Layer::Plucked: AddString(samples, layer, note, random); break;
        case Layer::Noise:
            for (float& sample : samples) sample = 2 * float(random()) / random.max() - 1;
            break;
    }
    ApplyFilters(samples, layer);
    // Comes after the filters, so that their ringing is faded out as well.
    ApplyEnvelope(samples, layer, note);
    return samples;
}
