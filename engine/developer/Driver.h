// Plays the game by a script, one command a line, as fast as the machine allows:
//
//     ./play --offscreen --data /tmp/me --drive - <<< 'wait 5
//     shot map.png'
//
// Whoever has something to add enters it from a source file in a folder called "developer":
//
//     static const DriverCommand volume("volume", "N", [](World&, const DriverCommand::Words& words) {
//         Sound::GetInstance().SetVolume(std::stof(words[0]));
//         return "";
//     });
//
// It is done at once, even before the game has begun. What a game's own commands have to wait for is up to the game.
#pragma once

#include "engine/base/Geometry.h"

#include <functional>
#include <string>
#include <vector>

class World;

struct DriverCommand {
    using Words = std::vector<std::string>;
    using Action = std::function<std::string(World&, const Words&)>; // gives what went wrong, or nothing

    // Each word of the form stands for one that has to be given, unless the last one is in brackets. In quotes it may hold
    // blanks, and the last one anyway.
    DriverCommand(const std::string& name, const std::string& form, Action action);

    static std::string Do(World& world, const std::string& line); // one line of a script

    static void Tap(World& world, Vec2 point); // as often as `hasty` says
};
