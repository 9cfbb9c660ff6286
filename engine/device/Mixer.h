// Adds up everything that is heard at a moment: short sounds over one another, and one piece of music below them.
#pragma once

#include <sndfile.hh>

#include <array>
#include <memory>
#include <optional>
#include <span>
#include <vector>

// A short sound, decoded.
struct SoundClip {
    static SoundClip Decode(SndfileHandle file); // the first minute of it; nobody waits for a longer one

    std::vector<float> samples;
    int channels = 1;
};

class Mixer {
public:
    static constexpr int rate = 44100;

    // How loud something is: at 0.5 as it was recorded. A change is spread over the next few milliseconds, or it would
    // click; muting takes longer.
    struct Gain {
        float volume = 0.5f;
        bool mute = false;
        float heard = 0; // at the end of what was mixed last
    };
    Gain sounds, music;
    float musicPitch = 1; // 2 plays twice as fast, an octave higher

    bool Play(std::shared_ptr<const SoundClip> clip); // false when the same one has only just begun
    void PlayMusic(SndfileHandle file, bool loop);
    bool StopMusic(); // fades out within 50 ms, since a cut would click; false when there was none

    void Mix(std::span<float> stereo);                           // the next stretch of time: left, right, left…
    double GetSeconds() const { return double(mFrames) / rate; } // mixed so far

private:
    struct Voice {
        std::shared_ptr<const SoundClip> clip;
        std::size_t frame = 0; // the next to be heard
    };

    // Music is decoded while it plays: a whole piece would take long to read, and much memory.
    struct Music {
        SndfileHandle file;
        bool loop;
        std::vector<float> samples; // the stretch around the present, in the file's channels
        double frame = 0;           // the present, in that stretch

        bool ReadOn();
        std::optional<std::array<float, 2>> Next(float pitch); // left and right; none at the end
    };
    struct Leaving {
        Music music;
        float pitch, gain, fall; // the gain falls by `fall` with each frame
    };

    void MixSounds(std::span<float> stereo);
    void MixMusic(std::span<float> stereo);

    std::size_t mFrames = 0;
    std::vector<Voice> mVoices;
    std::optional<Music> mMusic;
    std::optional<Leaving> mLeaving;
};
