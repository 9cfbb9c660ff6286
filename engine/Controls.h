// Turns what the system reports into the world's input: touch and mouse are one, and the back key is Escape.
#pragma once

#include "engine/Geometry.h"

#include <cstdint>
#include <vector>

union SDL_Event;
class World;

class Controls {
public:
    explicit Controls(World& world) : mWorld(world) {}

    void Handle(const SDL_Event& event);

private:
    void HandleMouse(const SDL_Event& event);
    void HandleFinger(const SDL_Event& event);
    void HandleKey(int code);
    Vec2 ToCanvas(float x, float y) const; // from parts of the window, counted from its upper-left corner

    World& mWorld;
    std::vector<std::int64_t> mFingers; // their places are the numbers that the game knows them by
};
