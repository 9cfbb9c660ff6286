// The script command `record FILE.wav` writes down what a player would hear from now to the end.
#include "engine/developer/Driver.h"
#include "engine/device/Sound.h"
#include "engine/scene/World.h"

#include <sndfile.hh>

static void WriteTick(World& world, SndfileHandle file) {
    std::vector<float> stereo(2 * Mixer::rate / 60);
    Sound::GetInstance().Record(stereo);
    file.write(stereo.data(), sf_count_t(stereo.size()));
    world.CallLater(0, world.GetRoot().GetLife(), [&world, file] { WriteTick(world, file); });
}

static std::string Record(World& world, const DriverCommand::Words& words) {
    const SndfileHandle file(words[0], SFM_WRITE, SF_FORMAT_WAV | SF_FORMAT_PCM_16, 2, Mixer::rate);
    if (file.error()) return std::string(file.strError());
    WriteTick(world, file);
    return "";
}

static const DriverCommand record("record", "FILE.wav", "saves all sounds from now on", &Record);
