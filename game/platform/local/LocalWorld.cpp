#include "game/platform/local/LocalWorld.h"

#include "engine/scene/World.h"
#include "game/platform/local/LocalPanel.h"

void LocalWorld::Answer(std::function<void()> answer) const {
    mWorld.CallLater(answers.delay, GetLife(), std::move(answer));
}

void LocalWorld::Choose(LocalChoice set, std::string_view panel, std::function<void(LocalChoice)> onChosen) const {
    if (set != LocalChoice::ask) Answer([=] { onChosen(set); });
    else LocalPanel::Open(mWorld, panel, std::move(onChosen));
}
