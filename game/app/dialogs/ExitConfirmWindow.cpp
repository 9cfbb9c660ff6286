// What its buttons do.
#include "game/app/dialogs/ExitConfirmWindow.h"

#include "game/app/PointerListener.h"
#include "game/app/native/NativeBridge.h"

static const ComponentType<ExitConfirmWindow> type("ExitConfirmWindow");

void ExitConfirmWindow::OnStarted() {
    OnClick(mButtonExit, {this, [] { NativeBridge::OnExit(); }});
}
