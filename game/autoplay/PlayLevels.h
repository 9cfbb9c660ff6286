// Plays level files and prints a line a game: ./play --levels FILE… [--seed N] [--games K] [--sense]
// With sense it plays to win; without, it taps whatever it finds.
#pragma once

inline constexpr const char* PlayLevelsUsage =
    "  --levels FILE… [--seed N] [--games K] [--sense]\n"
    "                  play these levels by themselves, and print a line a game\n";

// Gives the program's exit status: 1 when a level couldn't be read or a game got stuck.
int PlayLevels(int argc, char** argv);
