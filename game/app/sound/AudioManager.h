// Plays sounds and music for the whole game. The first scene makes it, and it stays through all changes of scene.
//
//     AudioManager::PlaySound("qv_sound_create");
//
// Until it is there, as in most tests, nothing is heard. A name without a sound plays nothing, and leaves the music as
// it is.
#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/Tween.h"
#include "game/app/sound/SoundChain.h"
#include "game/app/sound/SoundSettings.h"

#include <string>

class AudioManager : public Component {
public:
    static AudioManager* GetInstance() { return sInstance; }

    static void PlaySound(const std::string& name);

    static void PlayMusic(const std::string& name, bool loop); // goes on when it plays already
    static void FadeOutMusic(float seconds);
    static void StopMusic();
    void MusicResume();                                            // as loud as the settings say
    const std::string& GetMusicName() const { return mMusicName; } // empty when none plays

    SoundSettings& GetSettings() { return mSettings; }
    void SetSettings(const SoundSettings& settings);
    void ApplySettings(); // and remember the switches

private:
    void OnCreated() override;
    void LoadSettings();

    static inline Ref<AudioManager> sInstance;

    SoundSettings mSettings;
    SoundChain mChain;
    Tween mFade;
    std::string mMusicName;
};
