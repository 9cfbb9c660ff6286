// What leaves the mixer, sample by sample.
#include "engine/device/Mixer.h"

#include <gtest/gtest.h>
#include <unistd.h>

#include <cmath>
#include <filesystem>
#include <numeric>

static std::vector<float> Mix(Mixer& mixer, std::size_t frames) {
    std::vector<float> stereo(frames * 2);
    mixer.Mix(stereo);
    return stereo;
}

static std::shared_ptr<const SoundClip> MakeClip(float sample, std::size_t frames) {
    return std::make_shared<SoundClip>(SoundClip{std::vector<float>(frames, sample), 1});
}

// A piece of music that climbs steadily, so that every sample tells its place.
static SndfileHandle MakeMusic(int frames) {
    const auto path = std::filesystem::temp_directory_path() / ("mixer-test-" + std::to_string(getpid()) + ".wav");
    std::vector<float> samples(frames);
    for (int i = 0; i < frames; ++i) samples[i] = float(i) / 10000;
    SndfileHandle(path, SFM_WRITE, SF_FORMAT_WAV | SF_FORMAT_FLOAT, 1, Mixer::rate).write(samples.data(), frames);
    SndfileHandle file(path);
    std::filesystem::remove(path);
    return file;
}

TEST(Mixer, SoundsOverlapAndEnd) {
    Mixer mixer;
    Mix(mixer, 1); // from here on the full volume is heard
    mixer.Play(MakeClip(0.25f, 3));
    const auto late = MakeClip(0.3f, 2);
    EXPECT_EQ(Mix(mixer, 1), std::vector<float>({0.25f, 0.25f}));
    mixer.Play(late);
    mixer.Play(late); // in the same moment, it is the same sound
    EXPECT_EQ(Mix(mixer, 3), std::vector<float>({0.55f, 0.55f, 0.55f, 0.55f, 0, 0}));
    for (int i = 0; i < 50; ++i) mixer.Play(MakeClip(1, 1));
    EXPECT_LE(Mix(mixer, 1)[0], 1);
}

TEST(Mixer, WhatFollowsItsLikeIsHeardToo) {
    Mixer mixer;
    Mix(mixer, 1);
    const auto goal = MakeClip(0.1f, Mixer::rate);
    EXPECT_TRUE(mixer.Play(goal));
    Mix(mixer, Mixer::rate * 4 / 100);
    EXPECT_FALSE(mixer.Play(goal));
    Mix(mixer, Mixer::rate * 4 / 100);
    EXPECT_TRUE(mixer.Play(goal));
    EXPECT_NEAR(Mix(mixer, 1)[0], 0.2f, 1e-4f);
}

TEST(Mixer, AVolumeChangesWithoutAClick) {
    Mixer mixer;
    Mix(mixer, 1);
    mixer.Play(MakeClip(0.5f, 1000));
    mixer.sounds.volume = 0;
    const std::vector<float> fading = Mix(mixer, 100);
    for (std::size_t i = 2; i < fading.size(); ++i) EXPECT_NEAR(fading[i], fading[i - 2], 0.01f);
    EXPECT_NEAR(fading.back(), 0, 1e-5f);
    EXPECT_EQ(Mix(mixer, 1)[0], 0);
}

TEST(Mixer, TheTapThatMutesIsHeardAndTheOneThatEndsItIsNot) {
    Mixer mixer;
    Mix(mixer, 1);
    const auto tap = MakeClip(0.5f, Mixer::rate / 10);
    mixer.Play(tap);
    mixer.sounds.mute = true;
    EXPECT_GT(Mix(mixer, Mixer::rate / 20).back(), 0.3f);
    Mix(mixer, Mixer::rate);
    mixer.Play(tap);
    mixer.sounds.mute = false;
    EXPECT_EQ(Mix(mixer, Mixer::rate / 10), std::vector<float>(Mixer::rate / 10 * 2));
}

TEST(Mixer, MusicLoopsWithoutAGapAndChangesItsPitch) {
    Mixer mixer;
    Mix(mixer, 1);
    mixer.PlayMusic(MakeMusic(3000), true);
    std::vector<float> heard = Mix(mixer, 3002);
    EXPECT_FLOAT_EQ(heard[2 * 2998], 0.2998f);
    EXPECT_FLOAT_EQ(heard[2 * 3001], 0.0001f);

    mixer.musicPitch = 1.5f;
    heard = Mix(mixer, 101);
    EXPECT_NEAR(heard[200], 0.0002f + 0.015f, 1e-6f);

    mixer.PlayMusic(MakeMusic(10), false);
    mixer.StopMusic();
    mixer.PlayMusic(MakeMusic(10), false);
    EXPECT_EQ(Mix(mixer, 12)[22], 0);
}

TEST(Mixer, MusicFadesWhenItIsStopped) {
    Mixer mixer;
    Mix(mixer, 1);
    mixer.PlayMusic(MakeMusic(9000), true);
    Mix(mixer, 5000);
    mixer.StopMusic();
    const std::vector<float> fading = Mix(mixer, 2300);
    EXPECT_NEAR(fading[0], 0.5f, 0.001f);
    for (std::size_t i = 2; i < fading.size(); ++i) EXPECT_NEAR(fading[i], fading[i - 2], 0.001f);
    EXPECT_EQ(fading.back(), 0);
}
