// Turns what the system reports into the world's input: touch and mouse are one, and the back key is Escape.
#pragma once

#include "engine/base/Geometry.h"

#include <cstdint>
#include <vector>

union SDL_Event;
class Component;
class World;

class Controls {
public:
    explicit Controls(World& world) : mWorld(world) {}

    void Handle(const SDL_Event& event);
    void FollowFocus(); // a phone shows its keyboard while somebody takes keys

private:
    void HandleMouse(const SDL_Event& event);
    void HandleFinger(const SDL_Event& event);
    void HandleKey(const SDL_Event& event);
    Vec2 ToCanvas(float x, float y) const; // from parts of the window, counted from its upper-left corner

    World& mWorld;
    const Component* mFocus = nullptr;  // only to tell that it has changed
    std::vector<std::int64_t> mFingers; // by the system's numbers; the game knows each by its place in this list
};
