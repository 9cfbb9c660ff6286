// Writes lines for developers. The game that players have writes none of them.
#pragma once

#include "engine/base/Log.h"

namespace GameLog {

#ifdef NDEBUG
inline constexpr bool isSilent = true;
#else
inline constexpr bool isSilent = false;
#endif

inline void Log(std::string_view text) {
    if (!isSilent) LogInfo("{}", text);
}
inline void LogWarning(std::string_view text) {
    if (!isSilent) ::LogWarning("{}", text);
}

} // namespace GameLog
