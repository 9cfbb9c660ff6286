// Renders one recipe: synth SOUNDS_FOLDER RECIPE OUTPUT_FOLDER
//
// The folder of a recipe is its class, its name the sound's.
#include "Master.h"
#include "Recipe.h"
#include "Room.h"

#include <fmt/core.h>

#include <algorithm>
#include <filesystem>
#include <numbers>
#include <random>

// Adds a note to the mix; what rings beyond the end of a loop sounds at its beginning.
static void Add(std::vector<float>& mix, const std::vector<float>& samples, std::size_t start, float gain) {
    for (std::size_t i = 0; i < samples.size(); ++i) mix[(start + i) % mix.size()] += gain * samples[i];
}

static void Damp(std::vector<float>& samples, double length, float ring) {
    const float fade = FadeFactor(ring);
    float level = 1;
    for (std::size_t i = std::size_t(length * Rate); i < samples.size(); ++i) samples[i] *= level *= fade;
}

static Sound Mix(const Recipe& recipe, int step, float ring, bool loops) {
    constexpr double tail = 4; // room for an effect to ring out
    const auto length = std::size_t((recipe.length + (loops ? 0 : tail)) * Rate);
    Sound sound{std::vector<float>(length), std::vector<float>(length)};
    std::vector<float> sent(length);
    unsigned seed = 0;
    for (const auto& [name, track] : recipe.tracks) {
        for (Note note : track.notes) {
            for (int i = 0; i < step; ++i) note.pitch = float(StepUp(int(note.pitch), 1));
            for (const Layer& layer : track.instrument->GetLayers()) {
                auto samples = Render(layer, note, ++seed);
                if (ring) Damp(samples, note.length, ring);
                const auto start = std::size_t((note.start + layer.delay) * Rate);
                const float angle = (track.pan + layer.pan + 1) * std::numbers::pi_v<float> / 4;
                Add(sound.left, samples, start, track.level * std::cos(angle) * std::numbers::sqrt2_v<float>);
                Add(sound.right, samples, start, track.level * std::sin(angle) * std::numbers::sqrt2_v<float>);
                if (track.room) Add(sent, samples, start, track.level * track.room);
            }
        }
    }
    if (std::any_of(sent.begin(), sent.end(), [](float sample) { return sample != 0; })) AddRoom(sound, sent, loops);
    return sound;
}

// Nobody plays like a clock: notes come a few milliseconds late, and none is quite as strong as the one before. The first
// beat of a bar weighs most, and what lies between two beats least.
static void Loosen(Recipe& recipe) {
    std::minstd_rand random;
    std::uniform_real_distribution<float> strength(0.88f, 1.12f);
    std::uniform_real_distribution<double> delay(0, 0.011);
    for (auto& [name, track] : recipe.tracks)
        for (Note& note : track.notes) {
            const double beat = note.start / recipe.beat + 0.02, part = beat - std::floor(beat);
            const bool isFirst = long(beat) % recipe.beats == 0;
            note.strength *= strength(random) * (part > 0.1 ? 0.93f : isFirst ? 1.1f : 1);
            note.start += delay(random);
        }
}

int main(int count, char** arguments) {
    if (count != 4) {
        fmt::print(stderr, "synth SOUNDS_FOLDER RECIPE OUTPUT_FOLDER\n");
        return 1;
    }
    const std::filesystem::path sounds = arguments[1], file = arguments[2], output = arguments[3];
    Instruments instruments;
    ReadRecipe(sounds / "instruments.sound", instruments);
    Recipe recipe = ReadRecipe(file, instruments);
    const std::string folder = file.parent_path().filename();
    SoundClass kind = ReadClass(sounds / "classes.txt", folder);
    kind.loudness += recipe.level;
    const bool loops = folder == "music";
    if (loops) Loosen(recipe);

    const auto fileOf = [&](int step) {
        return output / (file.stem().string() + (step ? fmt::format("-{}", step + 1) : "") + ".ogg");
    };
    for (int step = recipe.steps; std::filesystem::remove(fileOf(step)); ++step) {} // the chain may have been longer
    for (int step = recipe.steps - 1; step >= 0; --step) {
        Sound sound = Mix(recipe, step, kind.ring, loops);
        Master(sound, kind, loops);
        Write(sound, kind.channels, fileOf(step));
    }
}
