// Lets a prize that a won level has earned pop up above its strip on a window, and fly to its place there.
#pragma once

#include "engine/base/Callback.h"

class Object;

void FlyIn(Object* prize, Object* place, const Callback<>& arrived);
