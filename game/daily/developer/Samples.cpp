// Fills daily windows as a player finds them on a good day, for developers who open them by a script.
#include "engine/device/Store.h"
#include "engine/scene/Object.h"
#include "game/app/developer/WindowSample.h"
#include "game/daily/chests/PresentItemWindow.h"

static const WindowSample present("PresentItemWindow", [](Object& window) {
    window.Get<PresentItemWindow>()->Setup(RollPresent(false), {});
});
static const WindowSample task("EveryDayActivityWindow", [](Object& window) {
    Store::Get().SetInt("pimMap_KeyCurrentID_EveryDayActivityManager", 0); // new players have none before tomorrow
    Store::Get().SetInt("pimMap_KeyCurrentProgress_EveryDayActivityManager", 2);
    window.SetActive(false); // it looks for the task when it appears
    window.SetActive(true);
});
