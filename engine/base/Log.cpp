#include "engine/base/Log.h"

#include <cstdio>

static LogLevel least = LogLevel::Info;

void SetLeastLogLevel(LogLevel level) { least = level; }

void WriteLog(LogLevel level, std::string_view message) {
    if (level < least) return;
    static constexpr const char* names[] = {"info", "warning", "error"};
    const std::string line = fmt::format("{}: {}\n", names[int(level)], message);
    std::fwrite(line.data(), 1, line.size(), stderr); // never throws: a full disk may hold the log, too
}
