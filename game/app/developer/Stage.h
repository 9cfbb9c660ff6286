// For whoever looks at one window at a time.
#pragma once

#include <functional>
#include <string>

class Object;
class World;

// Shows it while `look` runs: others are out of its way, and what it needs has been handed to it (see WindowSample.h).
// False when it can't be shown.
bool Stage(World& world, const std::string& name, const std::function<void(Object&)>& look);

void HidePopupsBut(const Object* shown); // of the scene that is shown; where one goes, another may come
