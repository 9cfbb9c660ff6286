// Starts the game.
#include "engine/World.h"

int main() {
    World world;
    world.Tick();
}
