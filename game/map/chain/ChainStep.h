// A window that may open by itself when the player comes home. ChainSteps.cpp has a table of them, in their order.
#pragma once

#include "engine/base/Callback.h"

#include <span>
#include <string>

struct ChainStep {
    const char* manager; // whose functions are called, by its name: "SnowmanManager"
    const char* window;

    const char* due = "CanAutoPop";     // the manager's question
    const char* alsoDue = nullptr;      // or this one
    const char* booked = "AddPopCount"; // told to the manager when its window opens
    const char* afterwards = nullptr;   // told to it when the window has closed, and the next one has opened
    const char* notice = nullptr;       // in its place, for players who haven't taken part yet
    const char* bar = nullptr;          // a progress bar of the home screen that this may change: "Key"

    // Most steps open nothing once two windows have come; some can't wait.
    enum class Limit { AtMostTwo, None, Uncounted } limit = Limit::AtMostTwo;

    // In place of the questions: the window that is due, or "".
    std::string (*choose)(const ChainStep&) = nullptr;
    // In place of just opening it. `next` leads on, and has to reach somebody who calls it.
    void (*open)(const ChainStep&, const std::string& window, const Callback<>& next) = nullptr;

    std::string Choose() const;
    void Show(const std::string& chosen, const Callback<>& next) const;
    void Tell(const char* operation) const;
};

std::span<const ChainStep> GetChainSteps();
