// A window that may open by itself when the player comes home. ChainSteps.cpp has a table of them, in their order.
#pragma once

#include "engine/base/Callback.h"

#include <span>
#include <string>

struct ChainStep {
    const char* window;
    const char* event = "";  // the dated event that it shows, if there is one
    const char* notice = ""; // in its place, for players who haven't taken part yet
    const char* button = ""; // of the home screen: its ring shows what this may change

    // Most steps open nothing once two windows have come; some can't wait.
    enum class Limit { AtMostTwo, None, Uncounted } limit = Limit::AtMostTwo;

    // An event says itself whether its window may pop up, and counts how often it came. Others have rules of their own.
    std::string (*choose)(const ChainStep&) = &ChooseForEvent; // the window that is due, or ""
    void (*book)(const ChainStep&) = &CountForEvent;           // called before it opens
    // `next` leads on, and has to reach somebody who calls it.
    void (*open)(const std::string& window, const Callback<>& next) = &OpenAlone;
    void (*afterwards)(const ChainStep&) = nullptr; // when it has closed, and the next one has opened

private:
    static std::string ChooseForEvent(const ChainStep& step);
    static void CountForEvent(const ChainStep& step);
    static void OpenAlone(const std::string& window, const Callback<>& next);
};

std::span<const ChainStep> GetChainSteps();
