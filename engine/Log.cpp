// Where the lines go.
#include "engine/Log.h"

#include <cstdio>

void WriteLog(LogLevel level, std::string_view message) {
    static constexpr const char* names[] = {"info", "warning", "error"};
    fmt::print(stderr, "{}: {}\n", names[int(level)], message);
}
