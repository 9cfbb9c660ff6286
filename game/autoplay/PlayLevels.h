// Plays level files and prints a line a game: ./play --levels FILE… [--seed N] [--games K] [--sense]
// With sense it plays to win; without, it taps whatever it finds.
#pragma once

// Gives the program's exit status: 1 when a level couldn't be read or a game got stuck.
int PlayLevels(int argc, char** argv);
