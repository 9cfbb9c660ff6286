// Plays short sounds by their names, over one another, and one piece of music.
//
//     Sound& sound = Sound::GetInstance();
//     sound.Play("qv_star1");
//     sound.PlayMusic("music_loading", true);
//     sound.SetMusicPitch(1.2f);
//
// A volume may change while something plays, so a fade is a tween of SetMusicVolume. Until the host opens the device,
// as in tests, all of this works and nothing is heard.
#pragma once

#include "engine/device/Mixer.h"

#include <cstdint>
#include <map>
#include <memory>
#include <mutex>
#include <string>

class Sound {
public:
    static Sound& GetInstance();
    ~Sound() { Close(); }

    void Open();   // the loudspeaker
    void Reopen(); // if it has gone, as when the system's sound is started anew
    void Close();
    void SetPaused(bool paused);          // while nobody sees the game
    void Record(std::span<float> stereo); // gives what would be heard next, where there is no loudspeaker

    void Play(const std::string& name);
    void SetVolume(float volume);
    void SetMute(bool mute);

    // Plays it from its beginning, at pitch 1. False when there is no such piece: then the present one goes on.
    bool PlayMusic(const std::string& name, bool loop);
    void StopMusic();
    void SetMusicVolume(float volume);
    float GetMusicVolume() const { return mMixer.music.volume; }
    void SetMusicMute(bool mute);
    void SetMusicPitch(float pitch);

private:
    bool IsHeard() const { return mDevice || mIsRecorded; }
    std::shared_ptr<const SoundClip> GetClip(const std::string& name);

    std::uint32_t mDevice = 0;
    bool mIsRecorded = false;
    std::mutex mMutex; // the device asks the mixer for more on a thread of its own
    Mixer mMixer;
    std::map<std::string, std::shared_ptr<const SoundClip>> mClips; // none for a name without a good file
};
