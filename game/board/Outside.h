// Calls the rest of the game for the board, by name: displays, events, the player's progress. While the board plays
// alone nothing is called, and questions are answered with false, 0 or nothing.
#pragma once

#include "game/app/Named.h"

namespace outside {
inline bool isSilent = false;
}

template <class... Args>
void TellGame(std::string_view name, const Args&... args) {
    if (!outside::isSilent) Tell(name, args...);
}
template <class Result, class... Args>
Result AskGame(std::string_view name, const Args&... args) {
    return outside::isSilent ? Result() : Ask<Result>(name, args...);
}

inline void PlaySound(const std::string& name) { TellGame("AudioManager.PlaySound", name); }
