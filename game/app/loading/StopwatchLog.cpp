#include "game/app/loading/StopwatchLog.h"

#include "game/app/GameLog.h"
#include "game/app/Only.h"

StopwatchLog& StopwatchLog::GetInstance() { return Only<StopwatchLog>(); }

void StopwatchLog::Start() {
    mBuffer.clear();
    mStartTime = Clock::now();
}

void StopwatchLog::Mark(std::string_view label) {
    const std::chrono::duration<double, std::milli> passed = Clock::now() - mStartTime;
    mBuffer += fmt::format("{}:{}\r\n", label, passed.count());
    mStartTime = Clock::now();
}

void StopwatchLog::Print() {
    GameLog::Log("{}", mBuffer);
    mBuffer.clear();
}
