// What both panels for developers can do.
#pragma once

namespace DebuggingActions {

void FocusMap(int level); // moves the map to this one, or the nearest that exists
void DeleteData();        // everything that the player has

} // namespace DebuggingActions
