#include "engine/device/Mixer.h"

#include <algorithm>
#include <cmath>

static constexpr std::size_t mostVoices = 32;

namespace {
// Leads from the gain that was heard last to the one that is wanted now. Muting takes 0.2 s, so that the sound of its
// own button is still heard.
class Ramp {
public:
    Ramp(Mixer::Gain& gain, std::size_t frames) : mGain(gain.heard) {
        gain.heard = gain.mute ? std::max(0.f, mGain - float(frames) / (0.2f * Mixer::rate)) : 2 * gain.volume;
        mStep = (gain.heard - mGain) / float(frames);
    }
    float Next() { return mGain += mStep; }

private:
    float mGain, mStep;
};
} // namespace

// Many loud sounds together would go beyond what a loudspeaker can do; from the knee on they are pressed together.
static float Soften(float sample) {
    constexpr float knee = 0.6f, rest = 0.28f;
    const float over = std::abs(sample) - knee;
    return over <= 0 ? sample : std::copysign(knee + rest * std::tanh(over / rest), sample);
}

// The file is read piece by piece, since a damaged one may announce any length.
SoundClip SoundClip::Decode(SndfileHandle file) {
    SoundClip clip{{}, std::max(1, file.channels())};
    const std::size_t most = 60 * std::size_t(Mixer::rate) * std::size_t(clip.channels);
    std::vector<float> part(4096 * std::size_t(clip.channels));
    while (clip.samples.size() < most) {
        const sf_count_t read = file.readf(part.data(), 4096);
        if (read <= 0) break;
        clip.samples.insert(clip.samples.end(), part.begin(), part.begin() + read * clip.channels);
    }
    return clip;
}

// Twenty boxes that break in the same moment are one crash, not twenty times as loud.
bool Mixer::Play(std::shared_ptr<const SoundClip> clip) {
    if (sounds.mute) return true; // it stays silent, also when the sounds come back meanwhile
    constexpr std::size_t moment = rate * 5 / 100;
    const auto hasJustBegun = [&](const Voice& voice) { return voice.clip == clip && voice.frame < moment; };
    if (std::ranges::any_of(mVoices, hasJustBegun)) return false;
    if (mVoices.size() == mostVoices) mVoices.erase(mVoices.begin());
    mVoices.push_back({std::move(clip)});
    return true;
}

void Mixer::PlayMusic(SndfileHandle file, bool loop) {
    StopMusic();
    musicPitch = 1;
    mMusic.emplace(Music{std::move(file), loop, {}});
}

bool Mixer::StopMusic() {
    constexpr float fall = 1 / (0.05f * rate);
    if (!mMusic) return false;
    mLeaving.emplace(Leaving{std::move(*mMusic), musicPitch, music.heard, music.heard * fall});
    mMusic.reset();
    return true;
}

void Mixer::Mix(std::span<float> stereo) {
    std::ranges::fill(stereo, 0);
    MixSounds(stereo);
    MixMusic(stereo);
    for (float& sample : stereo) sample = Soften(sample);
    mFrames += stereo.size() / 2;
}

void Mixer::MixSounds(std::span<float> stereo) {
    for (Voice& voice : mVoices) {
        const auto& [samples, channels] = *voice.clip;
        for (std::size_t i = 0; i < stereo.size() && voice.frame < samples.size() / channels; i += 2, ++voice.frame) {
            stereo[i] += samples[voice.frame * channels];
            stereo[i + 1] += samples[voice.frame * channels + channels - 1];
        }
    }
    std::erase_if(mVoices,
                  [](const Voice& voice) { return voice.frame >= voice.clip->samples.size() / voice.clip->channels; });

    Ramp gain(sounds, stereo.size() / 2);
    for (std::size_t i = 0; i < stereo.size(); i += 2) {
        const float now = gain.Next();
        stereo[i] *= now;
        stereo[i + 1] *= now;
    }
}

void Mixer::MixMusic(std::span<float> stereo) {
    const auto add = [&](std::size_t i, std::optional<std::array<float, 2>> frame, float gain) {
        if (!frame) return false;
        stereo[i] += gain * (*frame)[0];
        stereo[i + 1] += gain * (*frame)[1];
        return true;
    };
    Ramp gain(music, stereo.size() / 2);
    for (std::size_t i = 0; mMusic && i < stereo.size(); i += 2)
        if (!add(i, mMusic->Next(musicPitch), gain.Next())) mMusic.reset();
    for (std::size_t i = 0; mLeaving && i < stereo.size(); i += 2) {
        Leaving& leaving = *mLeaving;
        leaving.gain -= leaving.fall;
        if (leaving.gain <= 0 || !add(i, leaving.music.Next(leaving.pitch), leaving.gain)) mLeaving.reset();
    }
}

std::optional<std::array<float, 2>> Mixer::Music::Next(float pitch) {
    const std::size_t channels = std::size_t(file.channels());
    while ((std::size_t(frame) + 2) * channels > samples.size())
        if (!ReadOn()) return std::nullopt;
    const float* left = &samples[std::size_t(frame) * channels];
    const float* right = left + channels - 1;
    const float part = float(frame - std::floor(frame)); // between this frame and the next
    frame += double(pitch) * file.samplerate() / rate;
    return std::array{std::lerp(*left, left[channels], part), std::lerp(*right, right[channels], part)};
}

// Reads the next piece of the music. False at its end.
bool Mixer::Music::ReadOn() {
    constexpr std::size_t stretch = 1024;
    const std::size_t channels = file.channels();
    const std::size_t past = std::min(std::size_t(frame), samples.size() / channels);
    samples.erase(samples.begin(), samples.begin() + std::ptrdiff_t(past * channels));
    frame -= double(past);

    const std::size_t kept = samples.size();
    samples.resize(kept + stretch * channels);
    sf_count_t read = file.readf(&samples[kept], stretch);
    if (read <= 0 && loop && file.seek(0, SEEK_SET) == 0) read = file.readf(&samples[kept], stretch);
    samples.resize(kept + std::size_t(std::max<sf_count_t>(read, 0)) * channels);
    return read > 0;
}
