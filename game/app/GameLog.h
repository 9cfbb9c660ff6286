// Tells developers and designers what the game does where nobody sees it; the latter read Chinese. The game that players
// have writes none of these lines.
//
//     GameLog::Log("仅在编辑器上输出，洗牌，重复次数：{}", attempt);
#pragma once

#include "engine/base/Log.h"

namespace GameLog {

#ifdef NDEBUG
inline constexpr bool isSilent = true;
#else
inline constexpr bool isSilent = false;
#endif

template <class... Args>
void Log(fmt::format_string<Args...> format, Args&&... args) {
    if (!isSilent) LogInfo(format, std::forward<Args>(args)...);
}
template <class... Args>
void LogWarning(fmt::format_string<Args...> format, Args&&... args) {
    if (!isSilent) ::LogWarning(format, std::forward<Args>(args)...);
}
template <class... Args>
void LogError(fmt::format_string<Args...> format, Args&&... args) {
    if (!isSilent) ::LogError(format, std::forward<Args>(args)...);
}

} // namespace GameLog
