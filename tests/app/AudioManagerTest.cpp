// Which sounds and music play when, what the player's switches do to them, and whether every sound that the code names
// exists.
#include "game/app/sound/AudioManager.h"

#include "engine/base/Assets.h"
#include "engine/base/File.h"
#include "engine/device/Sound.h"
#include "engine/device/Store.h"
#include "engine/host/Host.h"
#include "engine/scene/World.h"

#include <gtest/gtest.h>

#include <fstream>
#include <regex>
#include <set>

class AudioManagerTest : public testing::Test {
protected:
    void Run(float seconds) {
        for (auto ticks = World::ToTicks(seconds); ticks--;) world.Tick();
    }
    static float GetVolume() { return Sound::GetInstance().GetMusicVolume(); }

    World world;
    AudioManager& audio = world.GetRoot().AddChild("audio").Add<AudioManager>();
};

TEST_F(AudioManagerTest, FadesOutAndBeginsAnewAtFullVolume) {
    audio.PlayMusic("music_loading", true);
    audio.FadeOutMusic(1);
    Run(0.5f);
    EXPECT_LT(GetVolume(), 0.5f);
    audio.PlayMusic("no_such_music", true); // ends the fade, and nothing else
    Run(2);
    EXPECT_EQ(audio.GetMusicName(), "music_loading");
    EXPECT_LT(GetVolume(), 0.5f);

    audio.FadeOutMusic(1);
    Run(1.1f);
    EXPECT_EQ(audio.GetMusicName(), "");
    EXPECT_EQ(GetVolume(), 0.5f);
}

TEST_F(AudioManagerTest, RemembersSwitchesButNotVolumes) {
    Store::Get().OpenInMemory();
    audio.SetSettings({.MusicMute = true, .SoundMute = false, .MusicVolume = 7, .SoundVolume = 0.2f});
    EXPECT_EQ(GetVolume(), 1);
    const SoundSettings again = world.GetRoot().AddChild("later").Add<AudioManager>().GetSettings();
    EXPECT_TRUE(again.MusicMute);
    EXPECT_FALSE(again.SoundMute);
    EXPECT_EQ(again.SoundVolume, 0.5f);
    EXPECT_EQ(GetVolume(), 0.5f);
    Store::Get().OpenInMemory();
}

TEST(SoundChain, ClimbsWhileItIsPlayedAgainSoon) {
    const auto folder = Host::GetInstance().GetDataFolder() / "chain";
    std::filesystem::create_directories(folder / "sounds");
    for (const char* file : {"coin.ogg", "coin-2.ogg", "coin-3.ogg", "click.ogg"})
        std::ofstream(folder / "sounds" / file);
    const auto roots = std::exchange(Assets::GetRoots(), {folder});
    SoundChain chain;
    std::string heard;
    for (const float seconds : {1., 1.01, 1.1, 1.2, 1.3, 1.4, 1.5, 9.})
        heard += chain.Next("coin", float(seconds)) + ' ';
    EXPECT_EQ(heard, "coin coin coin-2 coin-3 coin-2 coin coin-2 coin ");
    EXPECT_EQ(chain.Next("click", 1) + chain.Next("click", 2), "clickclick");
    Assets::GetRoots() = roots;
}

// The name of a missing sound would otherwise only be noticed by somebody with sharp ears.
TEST(Sounds, AllThatTheCodeNamesAreMade) {
    const std::regex sounds(
        R"rx("((qv_sound|sound|music|small_game)_\w+|qv_(star\d|game_\w+|dialog\w+|getCoin|5movesTip))")rx");
    std::set<std::string> names;
    const auto game = Assets::GetRoots().back().parent_path() / "game"; // beside the sources of the assets
    for (const auto& entry : std::filesystem::recursive_directory_iterator(game)) {
        if (entry.path().extension() != ".cpp" && entry.path().extension() != ".h") continue;
        const std::string text = ReadFile(entry.path()).value_or("");
        for (std::sregex_iterator found(text.begin(), text.end(), sounds), end; found != end; ++found)
            names.insert((*found)[1]);
    }
    EXPECT_FALSE(names.empty());
    for (const auto& name : names) EXPECT_FALSE(Assets::Find("sounds/" + name + ".ogg").empty()) << name;
}
