// The script command `record FILE.wav` writes down what a player would hear from now to the end.
#include "engine/developer/Driver.h"
#include "engine/device/Sound.h"
#include "engine/scene/World.h"

#include <sndfile.hh>

static const DriverCommand record("record", "FILE.wav", [](World& world, const DriverCommand::Words& words) {
    SndfileHandle file(words[0], SFM_WRITE, SF_FORMAT_WAV | SF_FORMAT_PCM_16, 2, Mixer::rate);
    if (file.error()) return std::string(file.strError());
    world.Listen(world.GetRoot().GetLife(), [file]() mutable {
        std::vector<float> stereo(2 * Mixer::rate / 60); // a tick
        Sound::GetInstance().Record(stereo);
        file.write(stereo.data(), sf_count_t(stereo.size()));
    });
    return std::string();
});
