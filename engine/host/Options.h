// Reads the options that the game was started with.
#pragma once

#include <filesystem>
#include <string>
#include <variant>

struct Options {
    std::filesystem::path folder; // for the player's data; empty for the place where the system keeps it
    std::string script;           // the file of commands that plays the game; empty for a player
    bool isOffscreen = false, isVerbose = false;

    static inline const char* otherUses = ""; // lines for --help, on what else the program can do

    // Gives the exit status instead when there is nothing to start; it has told why.
    static std::variant<Options, int> Read(int argc, char** argv);
};
