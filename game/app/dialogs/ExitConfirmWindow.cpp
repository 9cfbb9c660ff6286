// What its buttons do.
#include "game/app/dialogs/ExitConfirmWindow.h"

#include "game/app/PointerListener.h"
#include "game/app/native/NativeBridge.h"

COMPONENT(ExitConfirmWindow);

void ExitConfirmWindow::OnStarted() {
    OnClick(mButtonExit, {this, [] { NativeBridge::OnExit(); }});
}
