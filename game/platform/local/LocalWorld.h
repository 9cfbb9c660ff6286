// Lets the parts of the local platform answer later, and ask the player.
#pragma once

#include "engine/base/Ref.h"
#include "game/platform/local/LocalAnswers.h"

#include <functional>
#include <string_view>

class World;

class LocalWorld : public Mortal {
public:
    explicit LocalWorld(World& world) : mWorld(world) {}

    LocalAnswers answers;

    // Answers never come within the call that asks for them.
    void Answer(std::function<void()> answer) const;
    // Gives the answer that is set, or else the one that the player chooses in a panel.
    void Choose(LocalChoice set, std::string_view panel, std::function<void(LocalChoice)> onChosen) const;

private:
    World& mWorld;
};
