// Daily windows as a player finds them on a good day.
#include "game/app/developer/WindowSample.h"
#include "game/daily/chests/PresentItemWindow.h"

static const WindowSample present("PresentItemWindow", [](Object& window) {
    window.Get<PresentItemWindow>()->Setup(RollPresent(false), {});
});
