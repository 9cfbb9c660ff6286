// A script's command that concerns the game, not only the program around it: it waits until the game has started, as
// the managers have loaded nothing before. What sets up a start or watches it is a plain DriverCommand.
//
//     static const GameCommand coins("coins", "N", "sets the coins", &SetCoins);
#pragma once

#include "engine/developer/Driver.h"

struct GameCommand : DriverCommand {
    GameCommand(const std::string& name, const std::string& form, const std::string& does, Action action);
};
