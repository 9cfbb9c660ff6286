#include "game/app/dialogs/ExitConfirmWindow.h"

#include "game/app/native/NativeBridge.h"
#include "game/app/widgets/PointerListener.h"

COMPONENT(ExitConfirmWindow);

void ExitConfirmWindow::OnStarted() {
    OnClick(mButtonExit, {this, [] { NativeBridge::OnExit(); }});
}
