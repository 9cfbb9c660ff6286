/*
 * Brings a finished mix to the loudness of its class and writes it as Ogg Vorbis. Master filters
 * out rumble, trims effects, then measures and scales several times, since Soften changes the
 * loudness it has just set. Loops keep their exact length, so that their end still meets their
 * beginning.
 */
#include "Master.h"

#include "Filter.h"
#include "Instrument.h"
#include "Text.h"

#include <fmt/core.h>
#include <sndfile.h>

#include <algorithm>

// A line counts only with all five words: name, channels, loudness, window and ring. The table
// must have at least one line, as the last one reports a missing class.
SoundClass ReadClass(const std::string& table, const std::string& name) {
    const auto lines = ReadLines(table);
    for (const Line& line : lines)
        if (line.words[0] == name && line.words.size() == 5)
            return {int(line.Number(line.words[1])), line.Number(line.words[2]), line.Number(line.words[3]),
                    line.Number(line.words[4])};
    lines.back().Fail("there is no class " + name);
}

// As an ear on a phone hears it: hardly any bass, the height a little louder. check.sh measures the same with sox.
static float Loudness(const Sound& sound, float window) {
    Filter noBass, height;
    noBass.Set(Filter::High, 250, 0.707f);
    height.Set(Filter::Shelf, 2000, 0.707f, 4);
    // Share of each new sample in the running mean; with no window it is 0 and the plain mean over
    // the whole sound is used instead.
    const float part = window ? 1 - std::exp(-1 / (window * Rate)) : 0;
    float mean = 0, loudest = 1e-12f;
    double sum = 0;
    for (std::size_t i = 0; i < sound.left.size(); ++i) {
        const float heard = height(noBass((sound.left[i] + sound.right[i]) / 2));
        mean += part * (heard * heard - mean);
        loudest = std::max(loudest, mean);
        sum += double(heard) * heard;
    }
    // These are squares, so 10 and not 20: a mean of 0.01 is -20 dB.
    return 10 * std::log10(window ? loudest : float(sum / double(sound.left.size())));
}

// Leaves low samples as they are and bends high ones, so that none gets beyond 0.84.
static float Soften(float sample) {
    constexpr float knee = 0.5f, rest = 0.34f;
    const float size = std::fabs(sample);
    // The curve leaves the knee with slope 1, so there is no kink; 1.0 becomes about 0.81.
    return size <= knee ? sample : std::copysign(knee + rest * std::tanh((size - knee) / rest), sample);
}

static void RemoveRumble(std::vector<float>& samples, bool loops) {
    Filter filter;
    filter.Set(Filter::High, 35, 0.7f);
    // Runs the second half through first and drops the result, so the filter starts the loop in
    // the state its end leaves behind and the seam doesn't click.
    if (loops)
        for (std::size_t i = samples.size() / 2; i < samples.size(); ++i) filter(samples[i]);
    for (float& sample : samples) sample = filter(sample);
}

// An effect ends where it has fallen 55 dB below its peak.
static void Trim(Sound& sound) {
    float peak = 0;
    for (std::size_t i = 0; i < sound.left.size(); ++i)
        peak = std::max({peak, std::fabs(sound.left[i]), std::fabs(sound.right[i])});
    // Both sides are cut at the same place. In a silent sound no sample is below the limit of 0,
    // so it keeps its length.
    std::size_t end = sound.left.size();
    while (end > 0 && std::max(std::fabs(sound.left[end - 1]), std::fabs(sound.right[end - 1])) < peak * 0.0018f) --end;
    for (auto* side : {&sound.left, &sound.right}) {
        side->resize(end);
        // A fortieth of a second, or the whole sound if that is shorter; the very last sample
        // becomes 0.
        const std::size_t fade = std::min<std::size_t>(end, Rate / 40);
        for (std::size_t i = 0; i < fade; ++i) (*side)[end - 1 - i] *= float(i) / fade;
    }
}

void Master(Sound& sound, const SoundClass& kind, bool loops) {
    // Before trimming and measuring, so that rumble counts in neither.
    for (auto* side : {&sound.left, &sound.right}) RemoveRumble(*side, loops);
    if (!loops) Trim(sound);
    for (int round = 0; round < 4; ++round) { // softening takes a little away again
        const float gain = FromDecibels(kind.loudness - Loudness(sound, kind.window));
        for (auto* side : {&sound.left, &sound.right})
            for (float& sample : *side) sample = Soften(sample * gain);
    }
}

// Takes 1 channel, the mean of both sides, or 2, with left and right in turn.
void Write(const Sound& sound, int channels, const std::string& path) {
    SF_INFO info{};
    info.samplerate = Rate;
    info.channels = channels;
    info.format = SF_FORMAT_OGG | SF_FORMAT_VORBIS;
    SNDFILE* file = sf_open(path.c_str(), SFM_WRITE, &info);
    if (!file) Line{path, 0, {}}.Fail(sf_strerror(nullptr));
    double quality = 0.5;
    // Has to be set before the first samples are written.
    sf_command(file, SFC_SET_VBR_ENCODING_QUALITY, &quality, sizeof quality);
    std::vector<float> block;
    for (std::size_t i = 0; i < sound.left.size(); ++i) {
        if (channels == 1) block.push_back((sound.left[i] + sound.right[i]) / 2);
        else block.insert(block.end(), {sound.left[i], sound.right[i]});
        // Goes on collecting until the block is full, but the last sample always lets the rest
        // out.
        if (block.size() < 4096 && i + 1 < sound.left.size()) continue;
        if (sf_write_float(file, block.data(), sf_count_t(block.size())) != sf_count_t(block.size()))
            Line{path, 0, {}}.Fail(sf_strerror(file));
        block.clear();
    }
    // Closing writes what the encoder still holds, so an error may show only here.
    if (sf_close(file)) Line{path, 0, {}}.Fail("the file could not be finished");
}
