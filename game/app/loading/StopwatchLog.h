// Times the steps of something slow, such as a change of scene, for developers.
#pragma once

#include <chrono>
#include <string>
#include <string_view>

class StopwatchLog {
public:
    static StopwatchLog& GetInstance();

    void Start();
    void Mark(std::string_view label); // writes down how long it took since the last one
    void Print();

private:
    using Clock = std::chrono::steady_clock;

    Clock::time_point mStartTime = Clock::now();
    std::string mBuffer;
};
