// Does what both panels for developers offer.
#pragma once

namespace DebuggingActions {

void FocusMap(int level); // moves the map to this one, or the nearest that exists
void AskToDeleteData();   // asks first, and then deletes everything that the player has

} // namespace DebuggingActions
