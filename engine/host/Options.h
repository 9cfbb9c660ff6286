// What the game was started with.
#pragma once

#include <filesystem>
#include <string>
#include <variant>

struct Options {
    std::filesystem::path folder; // for the player's data; empty for the place where the system keeps it
    std::string script;           // to be driven by; empty for a player
    bool isOffscreen = false, isVerbose = false;

    static inline const char* otherUses = ""; // lines for --help, of what the program does before it comes here

    // Or the exit status, when there is nothing to start: it has told why.
    static std::variant<Options, int> Read(int argc, char** argv);
};
