#include "game/app/sound/AudioManager.h"

#include "engine/device/Sound.h"
#include "engine/device/Store.h"
#include "engine/scene/Template.h"
#include "engine/scene/World.h"
#include "game/app/GameLog.h"

#include <algorithm>

COMPONENT(AudioManager);
constexpr const char* MusicMuteKey = "pimMap_MusicMuteKey";
constexpr const char* SoundMuteKey = "pimMap_SoundMuteKey";

void AudioManager::OnCreated() {
    sInstance = this;
    LoadSettings();
}

void AudioManager::LoadSettings() {
    const auto isOn = [](const char* key) {
        const std::string text = Store::Get().GetString(key, "false");
        return text == "True" || text == "true";
    };
    mSettings = {isOn(MusicMuteKey), isOn(SoundMuteKey)};
    ApplySettings();
}

void AudioManager::SetSettings(const SoundSettings& settings) {
    mSettings = settings;
    mSettings.MusicVolume = std::clamp(settings.MusicVolume, 0.f, 1.f);
    mSettings.SoundVolume = std::clamp(settings.SoundVolume, 0.f, 1.f);
    ApplySettings();
}

void AudioManager::ApplySettings() {
    MusicResume();
    Sound::GetInstance().SetVolume(mSettings.SoundVolume);
    Sound::GetInstance().SetMute(mSettings.SoundMute);
    Store& store = Store::Get();
    store.SetString(MusicMuteKey, mSettings.MusicMute ? "True" : "False");
    store.SetString(SoundMuteKey, mSettings.SoundMute ? "True" : "False");
}

void AudioManager::MusicResume() {
    Sound::GetInstance().SetMusicVolume(mSettings.MusicVolume);
    Sound::GetInstance().SetMusicMute(mSettings.MusicMute);
}

void AudioManager::PlaySound(const std::string& name) {
    if (!sInstance || name.empty()) return;
    Sound::GetInstance().Play(sInstance->mChain.Next(name, sInstance->GetWorld().GetSeconds()));
}

void AudioManager::PlayMusic(const std::string& name, bool loop) {
    AudioManager* const self = sInstance;
    if (!self) return;
    self->mFade.Kill();
    if (name == self->mMusicName) return GameLog::Log("仅在编辑器上输出，音乐的名称一样，不予播放");
    if (!Sound::GetInstance().PlayMusic(name, loop)) return;
    self->mMusicName = name;
    Sound::GetInstance().SetMusicVolume(self->mSettings.MusicVolume);
}

void AudioManager::FadeOutMusic(float seconds) {
    AudioManager* const self = sInstance;
    if (!self) return;
    self->mFade.Kill();
    Sound& sound = Sound::GetInstance();
    self->mFade =
        NumberTo(self, sound.GetMusicVolume(), 0, seconds, [&sound](float volume) { sound.SetMusicVolume(volume); });
    self->mFade.Then({self, [self] {
                          StopMusic();
                          Sound::GetInstance().SetMusicVolume(self->mSettings.MusicVolume);
                      }});
}

void AudioManager::StopMusic() {
    if (!sInstance) return;
    sInstance->mMusicName.clear();
    Sound::GetInstance().StopMusic();
    Sound::GetInstance().SetMusicPitch(1);
}
