// What both panels for developers can do.
#pragma once

namespace DebuggingActions {

void FocusMap(int level); // moves the map to this one, or the nearest that exists
void AskToDeleteData();   // everything that the player has, once he has said yes

} // namespace DebuggingActions
