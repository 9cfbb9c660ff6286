// Plays the game by a script, one command a line, as fast as the machine allows:
//
//     ./play --offscreen --data /tmp/me --drive - <<< 'wait 5
//     shot map.png'
//
// More commands come from source files in folders called "developer":
//
//     static std::string SetVolume(World&, const DriverCommand::Words& words) {
//         Sound::GetInstance().SetVolume(std::stof(words[0]));
//         return "";
//     }
//     static const DriverCommand volume("volume", "N", "sets how loud it is", &SetVolume);
//
// A command is done at once, even before the game has begun. If it needs more than that, it has to wait for it by
// itself.
#pragma once

#include "engine/base/Geometry.h"

#include <functional>
#include <string>
#include <vector>

class Object;
class World;

struct DriverCommand {
    using Words = std::vector<std::string>;
    using Action = std::function<std::string(World&, const Words&)>; // gives what went wrong, or nothing

    // `form` names the words that the command takes. All have to be given, but for a last one in brackets. A word in
    // quotes may hold blanks, and the last one may hold them without quotes, too. `help` shows what it `does`.
    DriverCommand(const std::string& name, const std::string& form, const std::string& does, Action action);

    static std::string Do(World& world, const std::string& line); // one line of a script

    static bool Tap(World& world, Vec2 point); // as often as `hasty` has set; says whether somebody took the first
    static std::string GetPath(const Object* object);
};
