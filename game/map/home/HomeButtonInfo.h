// A button of the home screen, for something beside the next level. HomeButtonTable.cpp has one row for each.
#pragma once

#include <span>
#include <string>

struct HomeButtonInfo {
    const char* name; // things fly to it by this name
    const char* picture;
    const char* window;
    const char* event = ""; // the dated event that it shows, if there is one

    // One line under the picture, with words in braces; without one there is no button. Usually a countdown.
    std::string (*caption)(const HomeButtonInfo&);
    bool (*badge)(const HomeButtonInfo&) = nullptr;       // something waits to be taken, and asks for nothing
    bool (*video)(const HomeButtonInfo&) = nullptr;       // something can be had for a video
    std::string (*tag)(const HomeButtonInfo&) = nullptr;  // a few signs at its corner: a discount
    float (*progress)(const HomeButtonInfo&) = nullptr;   // the part of the ring around the picture
    std::string (*look)(const HomeButtonInfo&) = nullptr; // in place of the picture, for one that changes
    bool (*sleeps)(const HomeButtonInfo&) = nullptr;      // it is dark: there is nothing to take yet
    int waves = 0; // every so many seconds the picture moves, while something waits or can be had
    void (*tapped)(const HomeButtonInfo&) = nullptr; // in place of opening the window with a way to play
    bool costs = false;                              // a tap may play a video at once

    std::string GetCaption() const { return caption(*this); }
    void Tap() const;
};

std::span<const HomeButtonInfo> GetHomeButtons();
