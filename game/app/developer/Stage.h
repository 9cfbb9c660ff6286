// For whoever looks at one window at a time. Any template can be shown, with what it needs (see WindowSample.h).
#pragma once

#include <functional>
#include <string>

class Object;
class World;

std::string OpenTemplate(World& world, const std::string& name); // gives what went wrong, or nothing

// Shows it while `look` runs, with all others out of its way. False when it can't be shown.
bool Stage(World& world, const std::string& name, const std::function<void(Object&)>& look);

bool RemovePanels(World& world);         // of a store, or an advert; true when there were any
void HidePopupsBut(const Object* shown); // of the scene that is shown; where one goes, another may come
