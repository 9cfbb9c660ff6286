// A plug-in that writes down what it is asked for and answers nothing, in place of the test's other one.
#pragma once

#include "game/app/native/Plugin.h"

#include <fmt/format.h>

#include <string>
#include <utility>
#include <vector>

class RecordingPlugin : public Plugin {
public:
    RecordingPlugin() : mBefore(Plugin::Get()) { Use(this); }
    ~RecordingPlugin() override { Use(mBefore); }

    Value Call(std::string_view method, const std::vector<Value>& args) override {
        std::string call(method);
        for (const Value& arg : args) std::visit([&](const auto& plain) { call += fmt::format(" {}", plain); }, arg);
        mCalls.push_back(call);
        return 0;
    }
    std::vector<std::string> TakeCalls() { return std::exchange(mCalls, {}); }

private:
    Plugin* const mBefore;
    std::vector<std::string> mCalls;
};
