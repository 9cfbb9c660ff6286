// What the game hears of the system's events.
#include "engine/host/Controls.h"
#include "engine/scene/World.h"

#include <SDL.h>
#include <gtest/gtest.h>

TEST(ControlsTest, SpaceIsHeardOnceWhetherOrNotSomebodyTypesAText) {
    World world;
    Controls controls(world);
    std::string heard;
    world.GetInput().onKey = {&world.GetRoot(), [&](const KeyEvent& event) { heard += event.text; }};
    for (const int typing : {SDL_DISABLE, SDL_ENABLE}) {
        SDL_EventState(SDL_TEXTINPUT, typing);
        SDL_Event event{SDL_KEYDOWN};
        event.key.keysym.sym = SDLK_SPACE;
        controls.Handle(event);
        if (typing == SDL_DISABLE) continue;
        event = {SDL_TEXTINPUT}; // the system adds it then
        event.text.text[0] = ' ';
        controls.Handle(event);
    }
    world.Tick();
    EXPECT_EQ(heard, "  ");
}
