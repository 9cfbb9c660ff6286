// Writes a line for the developer. After an error, the game goes on with a sensible default.
//
//     LogError("{}.xml:{}: there is no component {}", name, line, type);
#pragma once

#include <fmt/format.h>

#include <string>
#include <string_view>
#include <utility>

enum class LogLevel { Info, Warning, Error };

void SetLeastLogLevel(LogLevel level); // lesser messages aren't written

void WriteLog(LogLevel level, std::string_view message);

template <class... Args>
void LogInfo(fmt::format_string<Args...> format, Args&&... args) {
    WriteLog(LogLevel::Info, fmt::format(format, std::forward<Args>(args)...));
}
template <class... Args>
void LogWarning(fmt::format_string<Args...> format, Args&&... args) {
    WriteLog(LogLevel::Warning, fmt::format(format, std::forward<Args>(args)...));
}
template <class... Args>
void LogError(fmt::format_string<Args...> format, Args&&... args) {
    WriteLog(LogLevel::Error, fmt::format(format, std::forward<Args>(args)...));
}
