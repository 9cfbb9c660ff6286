// Shows one window at a time, for tools that look at it. Any template can be shown, with what it needs (see
// WindowSample.h).
#pragma once

#include <functional>
#include <string>

class Object;
class World;

std::string OpenTemplate(World& world, const std::string& name); // gives what went wrong, or nothing

// Shows it while `look` runs, and hides all others. False when it can't be shown.
bool Stage(World& world, const std::string& name, const std::function<void(Object&)>& look);

bool RemovePanels(World& world);         // those of a store or an advert; true when there were any
void HidePopupsBut(const Object* shown); // in the scene that is shown; others may open in their place
