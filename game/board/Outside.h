// The rest of the game, as the board sees it: displays, events, the player's progress. All are called by name, and
// while the board plays alone nobody hears it: questions are answered with false, 0 or nothing.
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
