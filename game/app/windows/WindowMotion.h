// Lets every popup appear and disappear in the same way.
#pragma once

#include "engine/base/Callback.h"

class Object;

namespace CommonHelper {

// The dialog pops in, a little past its size; the background, when there is one, darkens.
void PopInWindow(Object* dialog, Object* background);

inline constexpr float PopOutTime = 0.2f;

// The dialog is gone at once, the background fades. `done` is called when it has; until then the window stays open.
void PopOutWindow(Object* dialog, Object* background, Callback<> done = {}, float seconds = PopOutTime);

void PopIn(Object* part); // the same for a part that a window shows later

} // namespace CommonHelper
