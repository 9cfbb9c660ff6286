// What a won level has earned pops up above its strip on a window, and flies to its place there.
#pragma once

#include "engine/base/Callback.h"

class Object;

void FlyIn(Object* prize, Object* place, const Callback<>& arrived);
