#include "engine/device/Sound.h"

#include "engine/base/Assets.h"
#include "engine/base/Log.h"

#include <SDL.h>

#include <utility>

Sound& Sound::GetInstance() {
    static Sound sound;
    return sound;
}

void Sound::Open() {
    Close();
    SDL_AudioSpec wanted{};
    wanted.freq = Mixer::rate;
    wanted.format = AUDIO_F32SYS;
    wanted.channels = 2;
    wanted.samples = 1024; // 23 ms: soon enough to belong to the tap
    wanted.userdata = this;
    wanted.callback = [](void* self, Uint8* bytes, int size) {
        Sound& sound = *static_cast<Sound*>(self);
        const std::lock_guard lock(sound.mMutex);
        sound.mMixer.Mix({reinterpret_cast<float*>(bytes), size / sizeof(float)});
    };
    if (SDL_InitSubSystem(SDL_INIT_AUDIO) == 0) mDevice = SDL_OpenAudioDevice(nullptr, 0, &wanted, nullptr, 0);
    if (mDevice) SetPaused(false);
    else LogWarning("nothing will be heard: {}", SDL_GetError());
}

void Sound::Reopen() {
    if (mDevice && SDL_GetAudioDeviceStatus(mDevice) == SDL_AUDIO_STOPPED) Open();
}

void Sound::Close() {
    if (mDevice) SDL_CloseAudioDevice(std::exchange(mDevice, 0));
}

void Sound::SetPaused(bool paused) {
    if (mDevice) SDL_PauseAudioDevice(mDevice, paused);
}

void Sound::Record(std::span<float> stereo) {
    mIsRecorded = true;
    mMixer.Mix(stereo);
}

static SndfileHandle OpenFile(const std::string& name) {
    const std::string path = Assets::Find("sounds/" + name + ".ogg");
    SndfileHandle file(path);
    if (path.empty()) LogError("there is no sound {}", name);
    else if (file.error() || file.frames() <= 0) LogError("the sound {} is damaged: {}", path, file.strError());
    return file.frames() > 0 ? file : SndfileHandle();
}

std::shared_ptr<const SoundClip> Sound::GetClip(const std::string& name) {
    const auto [place, isNew] = mClips.try_emplace(name);
    if (!isNew) return place->second;
    if (const SndfileHandle file = OpenFile(name)) place->second = std::make_shared<SoundClip>(SoundClip::Decode(file));
    return place->second;
}

void Sound::Play(const std::string& name) {
    if (!IsHeard() || name.empty()) return;
    const std::shared_ptr<const SoundClip> clip = GetClip(name);
    if (!clip) return;
    const std::lock_guard lock(mMutex);
    const char* const what = mMixer.Play(clip) ? "sound" : "sound left out, as it has only just begun";
    LogInfo("{:.2f} s: {}: {}", mMixer.GetSeconds(), what, name);
}

bool Sound::PlayMusic(const std::string& name, bool loop) {
    const SndfileHandle file = name.empty() ? SndfileHandle() : OpenFile(name);
    if (!file) return false;
    const std::lock_guard lock(mMutex);
    if (IsHeard()) LogInfo("{:.2f} s: music: {}", mMixer.GetSeconds(), name);
    mMixer.PlayMusic(file, loop);
    return true;
}

void Sound::StopMusic() {
    const std::lock_guard lock(mMutex);
    if (mMixer.StopMusic() && IsHeard()) LogInfo("{:.2f} s: music ends", mMixer.GetSeconds());
}

void Sound::SetVolume(float volume) {
    const std::lock_guard lock(mMutex);
    mMixer.sounds.volume = volume;
}

void Sound::SetMute(bool mute) {
    const std::lock_guard lock(mMutex);
    mMixer.sounds.mute = mute;
}

void Sound::SetMusicVolume(float volume) {
    const std::lock_guard lock(mMutex);
    mMixer.music.volume = volume;
}

void Sound::SetMusicMute(bool mute) {
    const std::lock_guard lock(mMutex);
    mMixer.music.mute = mute;
}

void Sound::SetMusicPitch(float pitch) {
    const std::lock_guard lock(mMutex);
    mMixer.musicPitch = pitch;
}
